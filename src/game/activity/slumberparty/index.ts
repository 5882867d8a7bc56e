/*
 * Registers the control class under its name as soon as the module is loaded.
 */
import { SlumberPartyControl } from "./SlumberPartyControl"

ISInclude.SlumberPartyControl = SlumberPartyControl
