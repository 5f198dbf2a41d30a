import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { buatIntiKualibelanga, type IntiKualibelanga, type PeristiwaKualibelanga } from '.';

export function jalan(inti: IntiKualibelanga, detik: number) {
  for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) inti.langkah(DETIK_LANGKAH_LOMBA);
}

/** A race of 60 s that has just started at race time 0; unless the rules say otherwise, the host does not move it. */
export function lombaUji(aturan: object = {}): IntiKualibelanga {
  const inti = buatIntiKualibelanga({ aturan: { durasi: 60, hostKuat: 0, ...aturan } });
  inti.paksaFase('main');
  return inti;
}

/** Collects the named events from now on. */
export function catat(inti: IntiKualibelanga, ...nama: PeristiwaKualibelanga['e'][]): PeristiwaKualibelanga[] {
  const daftar: PeristiwaKualibelanga[] = [];
  for (const e of nama) inti.on(e, (peristiwa) => daftar.push(peristiwa));
  return daftar;
}
