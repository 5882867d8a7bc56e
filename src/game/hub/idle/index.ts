/*
 * Enters the class `IdleControl` in `ISInclude` under its own name.
 */
import { IdleControl } from "./IdleControl"

ISInclude.IdleControl = IdleControl
