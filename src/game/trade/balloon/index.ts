/*
 * Registers the balloon's control under the name that `ISN` looks up.
 */
import { FloatADControl } from "./FloatADControl"

ISInclude.FloatADControl = FloatADControl
