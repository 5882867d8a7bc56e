/*
 * Maps a device level to download limits and copies them onto the shared `downloader`.
 */
import { downloader } from "../../engine/Downloader"

export enum DeviceLevel {
  Low = 0,
  Middle = 1,
  High = 2,
}

const downloads = {
  [DeviceLevel.Low]: { maxConcurrency: 3, maxRequestsPerFrame: 3, maxRetryCount: 0 },
  [DeviceLevel.Middle]: { maxConcurrency: 6, maxRequestsPerFrame: 6, maxRetryCount: 0 },
  [DeviceLevel.High]: { maxConcurrency: 10, maxRequestsPerFrame: 12, maxRetryCount: 0 },
}

/** Limits of parallel downloads for each device level. */
export const DeviceConfig = {
  currenDeviceLevel: DeviceLevel.Middle,

  setDownloaderQuality(level: DeviceLevel): void {
    DeviceConfig.currenDeviceLevel = level
    // Overwrites just the three listed limits and leaves other fields of `downloader` as they are.
    Object.assign(downloader, downloads[level])
  },
}
