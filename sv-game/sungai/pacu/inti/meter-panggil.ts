/** A meter a side that fills with coins and starts anew whenever it is full. */
export function buatMeterPanggil<G extends string>({
  target: awal = 300,
  tim,
}: {
  target?: number;
  tim: readonly G[];
}) {
  const meter = new Map(tim.map((g) => [g, { isi: 0, kali: 0 }]));
  let target = 300;

  function atur(baru: number) {
    target = Math.max(1, baru || target);
  }
  atur(awal);

  return {
    atur,
    /** Gives how often the coins have filled it. */
    tambah(g: G, koin: number): number {
      const satu = meter.get(g);
      if (!satu || !(koin > 0)) return 0;
      const penuh = Math.floor((satu.isi + koin) / target);
      satu.isi += koin - penuh * target;
      satu.kali += penuh;
      return penuh;
    },
    isi: (g: G) => meter.get(g)?.isi ?? 0,
    kali: (g: G) => meter.get(g)?.kali ?? 0,
    target: () => target,
    /** A fill above a target that was lowered since stays, and calls with the next coins. */
    pulihkan(g: G, isi: number, kali: number) {
      meter.set(g, { isi, kali });
    },
  };
}

export type MeterPanggil<G extends string> = ReturnType<typeof buatMeterPanggil<G>>;
