import { Buff } from "./Buff"

/** Has no behaviour of its own. Other code looks it up by its group and reads its row and coefficient. */
export class BuffRecord extends Buff {}
