/*
 * Puts the server name for a realm id, then a space, before a name.
 */
import { StringUtil } from "../../../core/util/StringUtil"

export const withRealm = (name: string, realm: number) => `${StringUtil.GetServNameById(realm)} ${name}`
