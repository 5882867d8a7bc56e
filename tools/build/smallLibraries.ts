import type { Plugin } from "esbuild"

/**
 * Leaves out unused parts of libraries: the input, accessibility, overlays, filters and asset loading of PixiJS, and
 * the class for 64-bit numbers of protobufjs.
 */
export const smallLibraries: Plugin = {
  name: "small libraries",
  setup({ onLoad }) {
    // Each dot between names stands for a slash, or for a backslash on Windows.
    const unused =
      /node_modules.long.|pixi\.js.lib.(environment-(browser.browserAll|webworker.webworkerAll)|spritesheet.init)\.mjs$/
    onLoad({ filter: unused }, () => ({ contents: "" }))
  },
}
