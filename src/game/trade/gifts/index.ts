/*
 * Registers the `GiftModel` class in `ISInclude` under its own name.
 */
import { GiftModel } from "./GiftModel"

ISInclude.GiftModel = GiftModel
