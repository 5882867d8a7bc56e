/** The flags that players and guilds can show, sorted by popularity. */
const codes = "us gb de fr es pt br it tr ru pl nl se no dk fi at ch ca au mx ar in jp kr id ie be ua pe".split(" ")

export default codes.map((code, i) => ({
  id: i + 1,
  flag_name: code,
  person: 1,
  person_rank: i + 1,
  family: 1,
  family_rank: i + 1,
}))
