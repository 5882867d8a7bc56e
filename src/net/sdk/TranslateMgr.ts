import { SdkEventDefine } from "./SdkEventDefine"
import "../../core/globals"
import { TimeUtil } from "../../core/util/TimeUtil"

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

/** A player's text and what became of its translation. The first key names the place, the second the text in it. */
export interface Translation {
  key1: string
  key2: string
  text: string
  /** What the caller wants to find again. */
  extraInfo: unknown
  state: TranslateState
  showState: TranslateShowState
  startTime: number
  translatingKey: string
  finishText?: string
}

/** Seconds for which an answer is waited for. */
const TranslateMaxTime = 10

/** Translates what players write, once a text. Whoever shows one hears "UpdateTranslateResult" with each change. */
export class TranslateMgr {
  readonly #translateDict = new Map<string, Map<string, Translation>>()
  readonly #translatingDict = new Map<string, Translation>()

  /** Shows the translation, and asks for it where there is none. */
  SetTranslateText(key1: string, key2: string, text: string, extraInfo?: unknown): void {
    const known = this.GetTranslateInfo(key1, key2)
    if (known?.text === text) {
      known.showState = TranslateShowState.ShowTranslate
      if (known.state === TranslateState.Success) {
        tell(known)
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
    let place = this.#translateDict.get(key1)
    if (!place) {
      place = new Map()
      this.#translateDict.set(key1, place)
    }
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
    tell(translation)
  }

  ChangeShowState(key1: string, key2: string, showState: TranslateShowState): void {
    const translation = this.GetTranslateInfo(key1, key2)
    if (!translation || translation.showState === showState) return
    if (showState === TranslateShowState.ShowTranslate && translation.state !== TranslateState.Success) return
    translation.showState = showState
    tell(translation)
  }

  /** Turns a text's finished translation to its other side; false while there is none. */
  switchShown(key1: string, key2: string, text: string): boolean {
    const translation = this.GetTranslateInfo(key1, key2)
    if (translation?.state !== TranslateState.Success || translation.text !== text) return false
    const { ShowTranslate, ShowOriText } = TranslateShowState
    this.ChangeShowState(key1, key2, translation.showState === ShowTranslate ? ShowOriText : ShowTranslate)
    return true
  }

  /** What of a text is to be shown: itself, or its translation. Another one may have come under the same keys. */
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

  /** Forgets texts by place, and the answers still awaited for them. */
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

function tell(translation: Translation): void {
  normalEvent.emit(SdkEventDefine.UpdateTranslateResult, translation)
}

ISInclude.TranslateMgr = TranslateMgr
