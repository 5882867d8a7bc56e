import { TextWindow } from "../../guild/textWindow"

export default <TextWindow title="Before the battle" max={100} action="Pin it up" long />
