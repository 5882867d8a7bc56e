/*
 * Sends the requests about relics to the server and passes what comes back to `RelicDataCache`.
 * The request methods return nothing and change no local state: the cache changes, and its events
 * reach the views, when a message arrives. The constructor adds the listeners, so they are in
 * place before a request method can be called.
 */
import type { KV } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    RelicControl: RelicControl
  }
}

/** Requests and receives the state of the relics. The login requests it once the role is known. */
export class RelicControl {
  constructor() {
    const cache = ISN("RelicDataCache")
    netManager.addEventListener("relic.relic_info_s2c", ({ relic_list }) => cache.initRelicInfo(relic_list))
    netManager.addEventListener("relic.relic_equip_s2c", ({ change_list }) => cache.updateRelicInfo(change_list))
    // A reply without a relic, or with id 0, is dropped, so the cache gets no entry under an
    // unusable id.
    netManager.addEventListener("relic.relic_level_up_s2c", ({ relic }) => relic?.id && cache.updateRelicInfo([relic]))
    // A find goes through `addRelic`, not `updateRelicInfo`: of the two, only `addRelic` refreshes
    // `findCount`, unlocks the place and opens `RelicGetView`.
    netManager.addEventListener("relic.relic_find_s2c", ({ relic }) => relic?.id && cache.addRelic(relic))
    netManager.addEventListener("relic.relic_tab_info_s2c", ({ tab, tab_list }) => cache.setTabs(tab, tab_list))
    netManager.addEventListener("relic.relic_tab_info_update_s2c", ({ tab, pos_info }) =>
      cache.setLayout(tab, pos_info),
    )
    netManager.addEventListener("relic.relic_choose_tab_s2c", ({ new_tab }) => cache.chooseTab(new_tab))
    netManager.addEventListener("relic.relic_change_tab_name_s2c", ({ tab, name }) => cache.renameTab(tab, name))
  }

  reqRelicInfo(): void {
    netManager.send("relic.relic_info_c2s", {})
  }

  /** Equips a relic in the loadout in use. */
  reqRelicEquip(id: number): void {
    netManager.send("relic.relic_equip_c2s", { id })
  }

  reqRelicLevelUp(id: number): void {
    netManager.send("relic.relic_level_up_c2s", { id })
  }

  reqRelicFind(): void {
    netManager.send("relic.relic_find_c2s", {})
  }

  reqRelicTabInfo(): void {
    netManager.send("relic.relic_tab_info_c2s", {})
  }

  reqRelicChooseTab(tab: number): void {
    netManager.send("relic.relic_choose_tab_c2s", { tab })
  }

  reqRelicChangeTabName(tab: number, name: string): void {
    netManager.send("relic.relic_change_tab_name_c2s", { tab, name })
  }

  /** Changes any loadout. `pos_info` has places and ids of rows of `Relic`. */
  reqRelicChangeTabInfo(tab: number, pos_info: KV[]): void {
    netManager.send("relic.relic_change_tab_info_c2s", { tab, pos_info })
  }
}
