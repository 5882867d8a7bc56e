const { WIDTH = 720, HEIGHT = 1280, SCALE = 1 } = process.env

/** Size of the browser window for pictures. */
export const pageOptions = {
  viewport: { width: Number(WIDTH), height: Number(HEIGHT) },
  deviceScaleFactor: Number(SCALE),
}
