/*
 * Stores a player's uploaded head pictures and moves them from review to approval. An upload takes
 * a free place and starts a timer, whose end approves whatever is still waiting. Only approved
 * pictures can become the head picture, which lives in the data of the role feature.
 */
import type { RolePhotoInfo } from "../../build/generated/messages"
import { PHOTO_PLACES, PhotoState } from "../../src/config/contract/photos"
import { feature } from "../Feature"
import { isPicture } from "../http/pictures"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /**
     * `lastId` only grows, so the id of a deleted picture isn't given out again.
     */
    photos: { lastId: number; photos: RolePhotoInfo[] }
  }
}

/** Duration of the simulated review, in seconds. */
const REVIEW_TIME = 8

/** Uploaded head pictures. Each is approved after a simulated review. */
export default feature({
  name: "photos",
  fresh: () => ({ lastId: 0, photos: [] }),

  // Reviews that were pending when the world closed end now.
  onEnter: review,

  requests: {
    "role.role_photo_list_c2s"(player) {
      player.send("role.role_photo_list_s2c", { photo_list: player.data("photos").photos })
    },

    "role.role_add_photo_c2s"(player, { url, pos }) {
      const record = player.data("photos")
      // A place holds one picture, so the old one must be deleted before another can be added
      // there.
      const isFree = PHOTO_PLACES.includes(pos) && !record.photos.some(photo => photo.pos === pos)
      if (!isFree || !isPicture(url)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const photo = { id: ++record.lastId, pos, url, state: PhotoState.InReview }
      record.photos.push(photo)
      player.send("role.role_add_photo_s2c", { photo })
      // The timer isn't tied to this picture. One uploaded 5 seconds later is approved by the same
      // call, after only 3 seconds, and its own timer then finds nothing to do.
      player.world.after(REVIEW_TIME, () => review(player))
    },

    "role.role_delete_photo_c2s"(player, { id }) {
      const record = player.data("photos")
      const role = player.data("role")
      // Must come before the removal below, which drops the URL needed for this comparison.
      if (record.photos.some(photo => photo.id === id && photo.url === role.headUrl)) role.headUrl = ""
      record.photos = record.photos.filter(photo => photo.id !== id)
      player.send("role.role_delete_photo_s2c", { id })
    },

    "role.role_use_photo_c2s"(player, { id }) {
      const photo = player.data("photos").photos.find(photo => photo.id === id)
      if (photo?.state === PhotoState.Approved) player.data("role").headUrl = photo.url
      else refuse(player, Refusal.Invalid)
    },
  },

  console: {
    photo: review,
  },
})

/** Approves all pictures in review. */
function review(player: Player): void {
  // The filter returns the stored objects themselves, so the loop below updates the player's
  // record and the message together.
  const photo = player.data("photos").photos.filter(({ state }) => state === PhotoState.InReview)
  for (const one of photo) one.state = PhotoState.Approved
  if (photo.length) player.send("role.role_change_photo_state_s2c", { photo })
}
