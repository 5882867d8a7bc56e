/*
 * Makes `RouletteControl` reachable through the global `ISInclude` once this module loads.
 */
import { RouletteControl } from "./RouletteControl"

ISInclude.RouletteControl = RouletteControl
