type Cara = 'follow' | 'share';

export const hitunganAwal = () => ({
  live: new Map<string, number>(),
  ronde: new Map<string, number>(),
  /** When each viewer's last share was. */
  share: new Map<string, number>(),
});

/** The follows and shares that have counted, by viewer. One that was turned down uses nothing up. */
export function buatHitungGratis({ live, ronde, share }: ReturnType<typeof hitunganAwal>) {
  const hitungan = { live, ronde };
  const kunci = (id: string, cara: Cara) => `${cara}:${id}`;

  return {
    catat(id: string, cara: Cara, at: number) {
      for (const peta of [live, ronde]) peta.set(kunci(id, cara), (peta.get(kunci(id, cara)) ?? 0) + 1);
      if (cara === 'share') share.set(id, at);
    },
    rondeBaru: () => ronde.clear(),
    banyak: (id: string, cara: Cara, per: keyof typeof hitungan) => hitungan[per].get(kunci(id, cara)) ?? 0,
    shareTerakhir: (id: string) => share.get(id) ?? Number.NEGATIVE_INFINITY,
  };
}
