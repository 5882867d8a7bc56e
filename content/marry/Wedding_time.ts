/** 13:10 and 20:10 on each day of the week, Sunday being 7. Whole hours would be shown as "13:0". */
const hours = [13, 20]

export default hours.flatMap((hour, i) =>
  [1, 2, 3, 4, 5, 6, 7].map(week => ({
    id: 7 * i + week,
    week,
    time: [hour, 10, 0],
    pre_time: [hour - 1, 30, 0],
  })),
)
