/** Areas of the mine, one letter per block: soil, Stone, Rock, ore, diamonds, boxes, picks, Drill, bomb, or empty. */
const kinds: Readonly<Record<string, number>> = {
  " ": 100,
  s: 101,
  S: 102,
  R: 103,
  o: 104,
  d: 105,
  b: 106,
  p: 107,
  D: 108,
  x: 109,
}

const areas = [
  ["ssssss", "sosSss", "sSSsss", "ss bSs", "ssSSss", "SssspS", "ssosss"],
  ["sSSsss", "ssos S", "sSSsSS", "sssxss", "SSsSSs", "bSssss", "SSsoss"],
  ["ssSSss", "s SsoS", "SssSSS", "sSRRSs", "ssRdRs", "psSRSs", "ssssss"],
  ["SSssSS", "SosssS", "sSSSSs", "ssDsss", "sSSSss", "oSbSsS", "sSSSss"],
  ["sRRsss", "ss RSo", "SSsRSS", "SbsssS", "SSSRsS", "ssoRss", "sssRRs"],
  ["RSSSSR", "SosSsS", "S bS S", "SssRsS", "SSsdSS", "sSRRSs", "ssSpss"],
]

export default areas.map((lines, i) => ({
  id: i + 1,
  arrange: lines.flatMap(line => [...line].map(sign => kinds[sign]!)),
}))
