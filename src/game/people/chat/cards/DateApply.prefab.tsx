import { Letter } from "./papers"

export default <Letter card="DateApply" glyph="flowers" label="txtContent" text="Answer" />
