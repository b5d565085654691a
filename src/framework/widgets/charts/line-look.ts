/** A single line: its colour lies thinly below it, and the last point is marked. */
export const lineLook = (count: number) => ({
  symbol: 'circle',
  symbolSize: (_: number, { dataIndex }: { dataIndex: number }) => (dataIndex === count - 1 ? 9 : 0),
  lineStyle: { width: 2.5 },
  areaStyle: { opacity: 0.12 },
});
