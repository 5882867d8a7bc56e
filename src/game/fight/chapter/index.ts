/*
 * Imports the data cache for its side effect of registering itself, and enters `ChapterControl` in
 * `ISInclude`.
 */
import { ChapterControl } from "./ChapterControl"
import "./ChapterDataCache"

ISInclude.ChapterControl = ChapterControl
