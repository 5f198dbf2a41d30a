import { useEffect, useRef, useState } from 'react';
import type { DeskriptorSuara } from './katalog/bentuk';
import { bunyikanLangkah, hentikanSemuaPemutar, kunciLangkah } from './pemutar';
import { hentikanPratinjau } from './pemutar/berkas';
import type { PemutarSuara } from './pemutar/tipe';

/** Plays a descriptor's demo round; the result stops it, also while its files are still loading. */
function mulaiContoh(SG: DeskriptorSuara, pemutar: PemutarSuara, aturLangkah: (langkah: number) => void) {
  let timer: ReturnType<typeof setTimeout>[] | null = [];
  const kunci = SG.contoh.flatMap(([, , ...bunyi]) => bunyi.map(kunciLangkah));
  aturLangkah(0);
  void Promise.resolve(pemutar.muatSemua?.(kunci)).then(() => {
    for (const [detik, langkah, ...bunyi] of SG.contoh) {
      const mainkan = () => {
        for (const [nama, opsi] of bunyi) bunyikanLangkah(pemutar, nama, opsi);
        aturLangkah(langkah);
      };
      timer?.push(setTimeout(mainkan, 1000 * detik));
    }
    timer?.push(setTimeout(aturLangkah, SG.lama, -1));
  });
  return () => {
    for (const satu of timer ?? []) clearTimeout(satu);
    timer = null;
    aturLangkah(-1);
  };
}

/** The demo of a sound page. Nothing of a page sounds on when it has gone, or shows another descriptor. */
export function pakaiContoh(SG: DeskriptorSuara, siapkan: () => PemutarSuara) {
  const [langkah, aturLangkah] = useState(-1);
  const henti = useRef(() => {});

  // biome-ignore lint/correctness/useExhaustiveDependencies: another descriptor ends what the last one played.
  useEffect(
    () => () => {
      henti.current();
      hentikanSemuaPemutar();
      hentikanPratinjau();
    },
    [SG],
  );

  function contoh() {
    henti.current();
    if (langkah >= 0) hentikanSemuaPemutar();
    else henti.current = mulaiContoh(SG, siapkan(), aturLangkah);
  }

  return { langkah, contoh };
}
