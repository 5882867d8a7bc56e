import type { Plugin } from "esbuild"

/** Leaves out what PixiJS brings along unasked: its own input, accessibility, overlays, filters and asset loading. */
export const smallPixi: Plugin = {
  name: "small PixiJS",
  setup({ onLoad }) {
    const unused = /pixi\.js\/lib\/(environment-(browser\/browserAll|webworker\/webworkerAll)|spritesheet\/init)\.mjs$/
    onLoad({ filter: unused }, () => ({ contents: "" }))
  },
}
