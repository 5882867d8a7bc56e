export { guards as default } from "./dungeons"
