import type { After } from "../../../../tools/samples"

export const samples = {
  SnakeView: [2],
  // Begins the game, without the welcome.
  JumpingView: () => {
    const messages = ISN("MessageView")
    const { showBoxTip } = messages
    messages.showBoxTip = ({ func }) => {
      messages.showBoxTip = showBoxTip
      func?.("type_yes")
    }
    return [1]
  },
  // After five seconds, with the first friends and a gate.
  RunningGameMapSceneView: (after: After) => {
    after("RunningGameMapSceneView", window => {
      const run = () => {
        if (!window.scene.owner) {
          window.after(0.1, run)
          return
        }
        // The friends stand apart from each other.
        const { random } = Math
        const draws = [0.3, 0.8, 0.1, 0, 0.5, 0.1, 0.8, 0.6]
        let drawn = 0
        Math.random = () => draws[drawn++ % draws.length]!
        for (let i = 0; i < 100; i++) window.onUpdate(0.05)
        Math.random = random
      }
      run()
    })
    return []
  },
}
