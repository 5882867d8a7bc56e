/*
 * Registers the red dot counters by importing them, and puts `MainViewModel` into `ISInclude`.
 */
import "./reds"
import { MainViewModel } from "./MainViewModel"

ISInclude.MainViewModel = MainViewModel
