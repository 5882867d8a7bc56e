import { deployment } from "../../base/deployment"
import { platform } from "../platform"

/** Returns the address of the service that stores players' photos. */
export function pictureService(): string {
  return platform.os === "ios" ? deployment.pictureServiceIos : deployment.pictureService
}
