/*
 * Runs the real start and frame loop against mocked services and a clock that `run` advances.
 * `begin` loads fresh modules, installs the mocks, adds `Launch` to the scene and then lets about
 * two seconds pass. The mocks write to `log`, `requests` and `notices`, which the tests compare
 * with the expected order. Failures must be configured on a `Start` before `begin`, because the
 * whole start happens within it.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { DrivenTime } from "../../../tests/harness/DrivenTime"
import { event } from "../../base/event"
import { Component } from "../../engine/Component"
import type { HttpRequest } from "../../engine/platform"

/** Starts the game with mocks for all services of higher layers. */
class Start {
  readonly time = new DrivenTime()
  /** All calls of the mocks, in order. */
  readonly log: string[] = []
  /** The addresses of all requests. */
  readonly requests: string[] = []
  readonly notices: string[] = []
  /** The number of failing requests for each bundle before one succeeds. */
  failing: Record<string, number> = {}
  protoFailures = 0
  proto: unknown = { ids: {}, nested: {} }
  /**
   * A field instead of a method so that a test can replace it with one that throws. `begin` reads
   * it while it builds `sdkControl`, so a later replacement has no effect.
   */
  initSdk = (): void => void this.log.push("sdk()")
  frame!: typeof import("../../engine/frame").frame

  async begin({ version = "9.1.0", channel = "public" } = {}): Promise<void> {
    // Gives each start its own module instances, without the state of an earlier start. The
    // dynamic imports below have to come after this call to get the new instances.
    vi.resetModules()
    const { setPlatform } = await import("../../engine/platform")
    setPlatform(
      Object.assign(Object.create(null), {
        os: "web",
        now: () => this.time.passed,
        date: () => this.time.now,
        timeZoneOffset: () => 0,
        storage: { get: () => null },
        http: ({ url }: HttpRequest, done: (answer: object) => void) => this.#answer(url, done),
      }),
    )
    ;(await import("../../base/GlobalDefine")).GlobalDefine.SMALLVERSION = 160
    this.frame = (await import("../../engine/frame")).frame
    const { buildScene } = await import("../../engine/buildScene")
    const { setUp } = await import("../setUp")
    const scene = buildScene()
    const note = (name: string) => (value: unknown) => void this.log.push(`${name}(${value ?? ""})`)
    const silent = () => ({ update() {} })
    Object.assign(globalThis, {
      GameLoadingView: {
        instance: {
          AppVerion: version,
          curlaguage: "de",
          isPublic: channel,
          show() {},
          SetVersion: note("version"),
          setStateTxt: note("state"),
          GetInitLanauage: (number: number) => `text ${number}`,
          showExitGameNotice: (text: string) => this.notices.push(text),
        },
      },
      NativeToJs: { selectLanguage: note("shell language"), RequestIpQury: note("ip"), RegisterFun: () => {} },
      netManager: { ...silent(), protoRoot: null, setProtoJson: (json: unknown) => this.#takeProto(json) },
      uiMgr: { ...silent(), InitUIFont: async () => {}, openView: note("open") },
      resourceMgr: {
        ...silent(),
        getBasePath: () => "",
        loadRes() {},
        loadWithRetries() {},
        // Counts down with each request and answers at once. With `protoFailures` = 2 the first
        // two requests get an error and the third gets the JSON.
        loadFirstLoadRes: (_path: string, _kind: string, done: (result: object) => void) =>
          done(this.protoFailures-- > 0 ? { error: 1 } : { item: { asset: { json: this.proto } } }),
      },
      audioMgr: { init: note("audio"), playMusic: note("music"), replayMusic: note("replay") },
      loginControl: { CheckLoginArea: note("login road"), apmlog() {} },
      sdkControl: { initSdk: this.initSdk },
      poolInit: note("pools"),
      battleMain: silent(),
      normalTween: silent(),
      labelUpdate: silent(),
    })
    const log = this.log
    const singleton = (name: string, methods = {}) =>
      class {
        constructor() {
          log.push(name)
          Object.assign(this, methods)
        }
      }
    Object.assign(ISInclude, {
      UIMgr: singleton("UIMgr"),
      WingControl: singleton("WingControl"),
      BagControl: class {
        constructor() {
          // `BagControl` doesn't get into `log`. The steps expected after it show that the start
          // goes on despite the error.
          throw new Error("broken")
        }
      },
      ActivityControl: singleton("ActivityControl"),
      GameSetting: singleton("GameSetting", { InitSetting: note("settings") }),
      ConfigMgr: singleton("ConfigMgr", {
        isLoad: true,
        loadConfig: note("tables"),
        loadRest: () => Promise.resolve(true),
      }),
      MessageView: singleton("MessageView", silent()),
      RedPointMgr: class {
        update() {}
      },
      LowModeView: singleton("LowModeView"),
    })
    // Runs after the mocks are in place and before `Launch` is added, whose `onLoad` and `update`
    // use globals made here, such as `normalTimer`.
    setUp()
    const { Launch } = await import("./Launch")
    scene.find("Launch")!.add(Launch)
    await this.run(2)
  }

  /**
   * Plays frames of 50 ms, about 20 for each second. Each one first advances the clock so that due
   * timers fire, then lets promises continue, and finally steps the frame loop.
   */
  async run(seconds: number): Promise<void> {
    for (let passed = 0; passed < seconds; passed += 0.05) {
      this.time.advance(50)
      // A chain of promises needs a round of microtasks for each link, so a single `await`
      // wouldn't carry a longer chain to its end before the frame.
      for (let i = 0; i < 20; i++) await Promise.resolve()
      this.frame.step(0.05)
    }
  }

  #takeProto(json: unknown): void {
    this.log.push("proto")
    Object.assign(netManager, { protoRoot: json })
  }

  #answer(url: string, done: (answer: object) => void): object {
    if (url.startsWith("http")) this.requests.push(url)
    const bundle = url.split("/").at(-2)!
    // For a bundle without an entry, decrementing `undefined` gives `NaN`, and `NaN > 0` is false,
    // so the request succeeds. An entry of 2 fails twice, then succeeds at 0.
    const fails = this.failing[bundle]!-- > 0
    const text = "{}"
    // The delay is shorter than a step of `run`, so the answer arrives during the next step.
    this.time.setTimer(() => done({ status: fails ? 404 : 200, text, bytes: new TextEncoder().encode(text) }), 10)
    return { abort() {} }
  }
}

beforeEach(() => {
  for (const method of ["error", "info", "warn"] as const) vi.spyOn(console, method).mockImplementation(() => {})
})

describe("the start of the game", () => {
  it("runs its steps in order, and continues after an error in a singleton", async () => {
    const start = new Start()
    await start.begin()
    expect(start.log).toEqual([
      "shell language(de)",
      "version(9.1.0.160)",
      "UIMgr",
      "ip()",
      "ActivityControl",
      "GameSetting",
      "WingControl",
      "pools()",
      "audio()",
      "settings()",
      "music(loadbackground)",
      "state(text 3)",
      "ConfigMgr",
      "tables()",
      "sdk()",
      "state(text 4)",
      "proto",
      "MessageView",
      "LowModeView",
      "state(text 5)",
      "login road()",
    ])
  })

  it("opens the login with an account box for versions without a publisher", async () => {
    const start = new Start()
    await start.begin({ version: "9.0.3", channel: "public1" })
    expect(start.log.at(-1)).toBe("open(LoginView)")
    expect(start.requests.every(url => url.startsWith("http://localhost:8080/public1/"))).toBe(true)
  })

  it("loads all files from the backup host after a bundle has failed", async () => {
    const start = new Start()
    // Two failures make three requests for this bundle: the first fails on `localhost`, the second
    // on the backup host, and the third succeeds there. The remaining request stays with the
    // backup host.
    start.failing["bundle-firstload-res"] = 2
    await start.begin()
    expect(start.requests.map(url => new URL(url).hostname)).toEqual([
      "localhost",
      "127.0.0.1",
      "127.0.0.1",
      "127.0.0.1",
    ])
    expect(start.log.at(-1)).toBe("login road()")
  })

  it("shows a notice when a bundle fails three times", async () => {
    const start = new Start()
    // Uses up all three attempts. The log ends with `ip()`, so none of the later steps has run.
    start.failing["bundle-res"] = 3
    await start.begin()
    expect([start.notices, start.log.at(-1)]).toEqual([["text 16"], "ip()"])
  })

  it("shows a notice when a later step fails", async () => {
    const start = new Start()
    start.initSdk = () => {
      throw new Error("broken")
    }
    await start.begin()
    expect([start.notices, start.log.at(-1)]).toEqual([["text 16"], "tables()"])
  })

  it("requests the protocol again, and doesn't open the login without it", async () => {
    const start = new Start()
    start.protoFailures = 2
    await start.begin()
    expect(start.log.at(-1)).toBe("login road()")
    const hopeless = new Start()
    // More failures than the start retries, so the protocol never arrives. The damaged one below
    // does arrive, but without `ids` and `nested`.
    hopeless.protoFailures = 9
    await hopeless.begin()
    const damaged = new Start()
    damaged.proto = {}
    await damaged.begin()
    for (const { notices, log } of [hopeless, damaged])
      expect([notices, log.at(-1)]).toEqual([["text 16"], "LowModeView"])
  })
})

describe("each frame", () => {
  it("updates the services in order", async () => {
    const start = new Start()
    await start.begin()
    const updated: string[] = []
    const services = {
      netManager,
      normalTimer,
      coroutine,
      battleMain,
      uiMgr,
      normalTween,
      labelUpdate,
      nodeInstantiate,
    }
    const singletons = { MessageView: ISN("MessageView"), RedPointMgr: ISN("RedPointMgr") }
    // The expected order can't come from this loop: `RedPointMgr` is last here but fifth in the
    // result.
    for (const [name, service] of Object.entries({ ...services, resourceMgr, ...singletons }))
      Object.assign(service, { update: () => updated.push(name) })
    start.frame.step(0.05)
    expect(updated.join(" ")).toBe(
      "netManager normalTimer coroutine battleMain RedPointMgr uiMgr normalTween labelUpdate nodeInstantiate resourceMgr MessageView",
    )
  })

  it("computes `fps` from the processing time of frames in the running game", async () => {
    const start = new Start()
    await start.begin()
    const { GameState } = await import("../MainGame")
    let work = 25
    class Work extends Component {
      override update(): void {
        // Moves the clock between the begin and the end of a frame, so 25 ms of work give 1000 /
        // 25 = 40.
        start.time.advance(work)
      }
    }
    const { sceneRoot } = await import("../../engine/scene")
    sceneRoot.add(Work)
    await start.run(0.2)
    expect(mainGame.fps).toBe(0)
    mainGame.state = GameState.Runing
    await start.run(0.2)
    expect(mainGame.fps).toBe(40)
    work = 0
    // About 20 frames push all samples of 25 ms out of the last ten. The mean is then 0, and the
    // limit turns the infinite quotient into 60.
    await start.run(1)
    expect(mainGame.fps).toBe(60)
  })

  it("emits an event when the player returns to the game", async () => {
    const start = new Start()
    await start.begin()
    const back = vi.fn()
    normalEvent.on(event("GAME_BACK_SHOW"), back)
    start.frame.emit("show")
    expect([back.mock.calls.length, start.log.at(-1)]).toEqual([1, "replay()"])
  })
})
