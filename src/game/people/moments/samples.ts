/*
 * Describes how to open moments views as samples, and fills a world with content for them. An
 * entry is either an array of values or a function that opens the views itself, for views that
 * need something from the feed first. Those functions poll the feed, because its posts and photos
 * arrive after it opens, and use a substitute when the tries run out.
 */
import type { After } from "../../../../tools/samples"
import { momentsIn } from "../../../../world/http/momentsIn"
import type { Player } from "../../../../world/Player"
import { HOUR } from "../../../base/seconds"
import type { SpriteFrame } from "../../../engine/assets/Asset"

export const samples = {
  CircleOfFriendsView: [],
  CircleOfFriendsCommentView: [10],
  CircleOfFriendsOperateView: (after: After) => {
    // Registered before the feed is opened below, so that the callback is in place by then.
    after("CircleOfFriendsView", feed => {
      // The posts arrive later.
      const openAtPost = (tries: number): void => {
        const button = feed.node.find("main/scroll/view/content/0/author/btnMore")
        if (button || !tries) uiMgr.openView("CircleOfFriendsOperateView", button ?? feed.need("main/btnAdd"), 10)
        else feed.after(0.05, () => openAtPost(tries - 1))
      }
      // The first try comes after 0.1 and 20 more follow at steps of 0.05, so `btnAdd` is used at
      // about 1.1 if no post has arrived.
      feed.after(0.1, () => openAtPost(20))
    })
    uiMgr.openView("CircleOfFriendsView")
  },
  CircleOfFriendsPicCheckView: (after: After) => {
    after("CircleOfFriendsView", feed => {
      const pictureIn = (node?: { components: readonly object[] } | null) =>
        node?.components.flatMap(part => (part as { frame?: SpriteFrame | null }).frame ?? [])[0]
      // The photo of the first post arrives later, in browsers only.
      const openPhoto = (tries: number): void => {
        const photo = pictureIn(feed.node.find("main/scroll/view/content/0/photo/mask/picture"))
        const picture = photo ?? pictureIn(uiMgr.getView("MainView")!.need("top/playerTop/head/mask/imgIcon"))!
        // A property descriptor for `Object.create`. The new object inherits everything else from
        // the frame and has its own size of 640, so the shared frame keeps its size.
        const size = { value: 640 }
        if (photo || !tries)
          uiMgr.openView("CircleOfFriendsPicCheckView", Object.create(picture, { width: size, height: size }))
        else feed.after(0.05, () => openPhoto(tries - 1))
      }
      // Without a document there are no further tries, and the head picture from the main view is
      // used at once.
      feed.after(0.1, () => openPhoto("document" in globalThis ? 40 : 0))
    })
    uiMgr.openView("CircleOfFriendsView")
  },
  CircleOfFriendsPosView: [5],
  CircleOfFriendsTagView: [2],
}

/** Gives the player friends, and two posts, one of them popular and with a photo. */
export function prepare(player: Player): void {
  const { world } = player
  player.saved.goods[3] = 200_000
  const moments = momentsIn(world)
  const friends = world.people.bots.slice(0, 46).map(({ id }) => id)
  const post = (hours: number, moment: string, photo: string, likes: number) => {
    const time = world.seconds() - hours * HOUR
    // `next` holds the last id given out, so it is raised before use.
    const id = ++moments.next
    moments.posts.push({ id, role_id: player.id, area1: 2, time, moment, photo, likes: friends.slice(0, likes) })
  }
  // The older post comes first, so ids rise with time and `moments.next` then names the newer
  // post, which gets the remarks.
  post(30, "New boots, old blisters.", "", 12)
  post(2, "My friend from the third hill. Say hello!", "photos/4.png", 46)
  for (const [i, discuss] of ["Hello, friend!", "What a nice smile.", "See you at the mill."].entries()) {
    // The remarks are 1800, 1200 and 600 seconds old, so they too run from old to new.
    const time = world.seconds() - (3 - i) * 600
    const remark = { id: moments.next + 1 + i, moment_id: moments.next, role_id: friends[9 * i + 4]!, time, likes: [] }
    moments.remarks.push({ ...remark, discuss })
  }
  // Raised only after the loop, which needs `next` unchanged as the post's id. If that is 10, the
  // remarks take 11 to 13 and `next` becomes 13.
  moments.next += 3
  // Friends 0 to 6 get the player added to their lists, and the player's list holds friends 3 to
  // 14, so 3 to 6 are linked both ways.
  for (const friend of friends.slice(0, 7)) moments.follows[friend] = [...(moments.follows[friend] ?? []), player.id]
  moments.follows[player.id] = friends.slice(3, 15)
  moments.cards[player.id] = { area1: 2, label: 2, seen: friends }
}
