/*
 * Registers the caches and controls of titles, avatar frames and chat bubbles on `ISInclude`. Each
 * control fetches its cache through `ISN` when it is constructed, so both are needed.
 */
import { BubbleControl } from "./BubbleControl"
import { BubbleDataCache } from "./BubbleDataCache"
import { FrameDataCache } from "./FrameDataCache"
import { HeadFrameControl } from "./HeadFrameControl"
import { TitleControl } from "./TitleControl"
import { TitleDataCache } from "./TitleDataCache"

ISInclude.TitleDataCache = TitleDataCache
ISInclude.FrameDataCache = FrameDataCache
ISInclude.BubbleDataCache = BubbleDataCache
ISInclude.TitleControl = TitleControl
ISInclude.HeadFrameControl = HeadFrameControl
ISInclude.BubbleControl = BubbleControl
