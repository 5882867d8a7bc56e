import { Buff } from "./Buff"

/** Does nothing. Those who look for its group read its row and its strength. */
export class BuffRecord extends Buff {}
