const { WIDTH = 720, HEIGHT = 1280, SCALE = 1 } = process.env

/** The window in which pictures are taken. */
export const pageOptions = {
  viewport: { width: Number(WIDTH), height: Number(HEIGHT) },
  deviceScaleFactor: Number(SCALE),
}
