import { getOrAdd } from "../../base/getOrAdd"
import "../../core/globals"
import { TimeUtil } from "../../core/util/TimeUtil"
import { SdkEventDefine } from "./SdkEventDefine"

declare global {
  interface Singletons {
    TranslateMgr: TranslateMgr
  }
}

export enum TranslateState {
  None = 0,
  Translating = 1,
  Success = 2,
  Fail = 3,
}

export enum TranslateShowState {
  ShowTranslate = 1,
  ShowOriText = 2,
}

/** A text with its translation. `key1` names the place, such as "Chat", and `key2` the text within it. */
export interface Translation {
  key1: string
  key2: string
  text: string
  /** Data of the caller, for listeners. */
  extraInfo: unknown
  state: TranslateState
  showState: TranslateShowState
  startTime: number
  translatingKey: string
  finishText?: string
}

/** Seconds to wait for a translation before it can be requested again. */
const TranslateMaxTime = 10

/** Translates texts of players and keeps the results. Emits `UpdateTranslateResult` for each change. */
export class TranslateMgr {
  readonly #translateDict = new Map<string, Map<string, Translation>>()
  readonly #translatingDict = new Map<string, Translation>()

  /** Shows the translation of a text. Requests it if there is none. */
  SetTranslateText(key1: string, key2: string, text: string, extraInfo?: unknown): void {
    const known = this.GetTranslateInfo(key1, key2)
    if (known?.text === text) {
      known.showState = TranslateShowState.ShowTranslate
      if (known.state === TranslateState.Success) {
        notify(known)
        return
      }
      const waited = TimeUtil.serverTime - known.startTime
      if (known.state === TranslateState.Translating && waited <= TranslateMaxTime) return
    }
    const translation: Translation = {
      key1,
      key2,
      text,
      extraInfo,
      state: TranslateState.Translating,
      showState: TranslateShowState.ShowOriText,
      startTime: TimeUtil.serverTime,
      translatingKey: `${key1}_${key2}`,
    }
    const place = getOrAdd(this.#translateDict, key1, () => new Map())
    place.set(key2, translation)
    this.#translatingDict.set(translation.translatingKey, translation)
    NativeToJs.translate(translation.translatingKey, text)
  }

  CallBackTranslateInfo({ key, code, result }: { key?: string; code?: number | string; result?: string }): void {
    const translation = key === undefined ? undefined : this.#translatingDict.get(key)
    if (!translation) return
    if (Number(code) === 1) {
      translation.state = TranslateState.Success
      translation.finishText = result
    } else translation.state = TranslateState.Fail
    translation.showState = TranslateShowState.ShowTranslate
    this.#translatingDict.delete(translation.translatingKey)
    notify(translation)
  }

  ChangeShowState(key1: string, key2: string, showState: TranslateShowState): void {
    const translation = this.GetTranslateInfo(key1, key2)
    if (!translation || translation.showState === showState) return
    if (showState === TranslateShowState.ShowTranslate && translation.state !== TranslateState.Success) return
    translation.showState = showState
    notify(translation)
  }

  /** Switches between text and translation. Returns false if there is no translation yet. */
  switchShown(key1: string, key2: string, text: string): boolean {
    const translation = this.GetTranslateInfo(key1, key2)
    if (translation?.state !== TranslateState.Success || translation.text !== text) return false
    const { ShowTranslate, ShowOriText } = TranslateShowState
    this.ChangeShowState(key1, key2, translation.showState === ShowTranslate ? ShowOriText : ShowTranslate)
    return true
  }

  /** Returns the text or its translation, whichever is shown. The keys may hold the translation of an older text. */
  shownText(key1: string, key2: string, text: string): string {
    const translation = this.GetTranslateInfo(key1, key2)
    const isShown =
      translation?.state === TranslateState.Success &&
      translation.showState === TranslateShowState.ShowTranslate &&
      translation.text === text
    return (isShown && translation.finishText) || text
  }

  GetTranslateInfo(key1: string, key2: string): Translation | undefined {
    return this.#translateDict.get(key1)?.get(key2)
  }

  GetTranslateState(key1: string, key2: string): TranslateState {
    return this.GetTranslateInfo(key1, key2)?.state ?? TranslateState.None
  }

  GetTranslateText(key1: string, key2: string): string | undefined {
    return this.GetTranslateInfo(key1, key2)?.finishText
  }

  ClearTranslateByKey1(key1: string): void {
    this.#translateDict.delete(key1)
  }

  ClearTranslateByKey(key1: string, key2: string): void {
    this.#translateDict.get(key1)?.delete(key2)
  }

  /** Removes translations and their pending requests. `keys` maps each `key1` to its `key2` values. */
  ClearTranslateByKeyList(keys: Readonly<Record<string, Iterable<string>>>): void {
    for (const [key1, texts] of Object.entries(keys)) {
      for (const key2 of texts) {
        const translation = this.GetTranslateInfo(key1, key2)
        if (!translation) continue
        this.#translatingDict.delete(translation.translatingKey)
        this.ClearTranslateByKey(key1, key2)
      }
    }
  }
}

function notify(translation: Translation): void {
  normalEvent.emit(SdkEventDefine.UpdateTranslateResult, translation)
}

ISInclude.TranslateMgr = TranslateMgr
