/**
 * 13:10 and 20:10 on each day of the week, Sunday being 7. Whole hours would be shown as "13:0". `id` belongs to Monday,
 * and the other days have the next six.
 */
const hours = [
  { id: 1, hour: 13 },
  { id: 8, hour: 20 },
]

export default hours.flatMap(({ id, hour }) =>
  [1, 2, 3, 4, 5, 6, 7].map(week => ({
    id: id + week - 1,
    week,
    time: [hour, 10, 0],
    pre_time: [hour - 1, 30, 0],
  })),
)
