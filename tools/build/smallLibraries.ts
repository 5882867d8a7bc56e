import type { Plugin } from "esbuild"

/**
 * Leaves out what libraries bring along unasked: PixiJS its own input, accessibility, overlays, filters and asset loading,
 * the messages a class for 64-bit numbers.
 */
export const smallLibraries: Plugin = {
  name: "small libraries",
  setup({ onLoad }) {
    const unused =
      /node_modules\/long\/|pixi\.js\/lib\/(environment-(browser\/browserAll|webworker\/webworkerAll)|spritesheet\/init)\.mjs$/
    onLoad({ filter: unused }, () => ({ contents: "" }))
  },
}
