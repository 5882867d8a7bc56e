import type { RolePhotoInfo } from "../../build/generated/messages"
import { PhotoState } from "../../src/config/contract/photos"
import { feature } from "../Feature"
import { isPicture } from "../http/pictures"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    photos: { lastId: number; photos: RolePhotoInfo[] }
  }
}

const PLACES = 3
/** How long somebody looks at a picture. */
const REVIEW = 8

/** Pictures that players have taken of themselves, and somebody who looks at each before others see it. */
export default feature({
  name: "photos",
  fresh: () => ({ lastId: 0, photos: [] }),

  // Whatever waited while the world was closed is looked at now.
  onEnter: review,

  requests: {
    "role.role_photo_list_c2s"(player) {
      player.send("role.role_photo_list_s2c", { photo_list: player.data("photos").photos })
    },

    "role.role_add_photo_c2s"(player, { url, pos }) {
      const record = player.data("photos")
      const isFree = pos >= 1 && pos <= PLACES && !record.photos.some(photo => photo.pos === pos)
      if (!isFree || !isPicture(player.world, url)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const photo = { id: ++record.lastId, pos, url, state: PhotoState.InReview }
      record.photos.push(photo)
      player.send("role.role_add_photo_s2c", { photo })
      player.world.after(REVIEW, () => review(player))
    },

    "role.role_delete_photo_c2s"(player, { id }) {
      const record = player.data("photos")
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
    /** Approves all pictures at once. */
    photo: review,
  },
})

function review(player: Player): void {
  const photo = player.data("photos").photos.filter(({ state }) => state === PhotoState.InReview)
  for (const one of photo) one.state = PhotoState.Approved
  if (photo.length) player.send("role.role_change_photo_state_s2c", { photo })
}
