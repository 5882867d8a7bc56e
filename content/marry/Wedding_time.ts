/** Noon and evening of each day; Sunday is 7. */
const hours = [12, 20]

export default hours.flatMap((hour, i) =>
  [1, 2, 3, 4, 5, 6, 7].map(week => ({
    id: 7 * i + week,
    week,
    time: [hour, 0, 0],
    pre_time: [hour - 1, 30, 0],
  })),
)
