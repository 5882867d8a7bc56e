import { LookChooser } from "./blocks"

export default <LookChooser title="Skill of mounts" />
