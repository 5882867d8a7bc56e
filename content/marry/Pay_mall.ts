/** Weddings with a party. Both partners are told when one has paid. */
const WEDDING = 17
const [diamond, rose, rocket, silver, scroll, whistle, ribbon, title] = [2, 1106, 1107, 1114, 1012, 1013, 1021, 170059]

const weddings = [
  {
    id: 20302,
    price: 5,
    name: { en: "Garden wedding", de: "Hochzeit im Garten" },
    reward: [
      [silver, 60],
      [rose, 30],
      [title, 1],
      [rocket, 10],
    ],
  },
  {
    id: 20303,
    price: 15,
    name: { en: "Lantern wedding", de: "Hochzeit der Laternen" },
    reward: [
      [silver, 160],
      [rose, 60],
      [title, 1],
      [rocket, 30],
      [diamond, 900],
      [scroll, 30],
      [whistle, 30],
      [ribbon, 5],
    ],
  },
]

export default weddings.map(row => ({
  ...row,
  type: WEDDING,
  cost_level: row.price,
  pid: `paper.bundle.${row.id}`,
  ios_pid: `paper.bundle.${row.id}.ios`,
  hw_pid: `paper.bundle.${row.id}.hw`,
  galaxy_pid: `paper.bundle.${row.id}.galaxy`,
  cata_pid: `paper.bundle.${row.id}.cata`,
  online: 1,
}))
