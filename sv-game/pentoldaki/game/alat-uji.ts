/*
 * Gives tests a way to load, steer and read a running game. `banjir` only stores a rate and a list
 * of kinds in `G`; `alirkanBanjir` then turns the rate into gifts on the bus, step by step, so
 * they take the same way as others on it. `tulisStat` puts the state of the parts into lines of
 * text.
 */
import type { BusGift } from '../../runtime/bus-gift';
import { fmtAngka } from '../../shared/angka';
import { saringReal } from '../../shared/bersih/saring';
import { DAFTAR_KIND_PENTOLDAKI } from '../../shared/pentoldaki';
import { fmtHpPentoldaki } from '../ikon';
import { LANGKAH_PENTOLDAKI } from '../inti';
import type { KeadaanGamePentoldaki, PentasPentoldaki } from './tipe';

const PENONTON_BANJIR = 300;

/** The flood test's share of one step: a unit an action, each kind and viewer in turn. */
export function alirkanBanjir(G: KeadaanGamePentoldaki, bus: BusGift, dt: number) {
  const daftar = G.banjirKind ?? DAFTAR_KIND_PENTOLDAKI;
  // What is less than a whole gift waits in `banjirSisa`: 30 a second in steps of 0.05 gives 1.5 a
  // step, so one gift, then two.
  for (G.banjirSisa += G.banjir * dt; G.banjirSisa >= 1; G.banjirSisa--, G.banjirI++) {
    bus.ingest(daftar[G.banjirI % daftar.length], 1, `Penonton${G.banjirI % PENONTON_BANJIR}`);
  }
}

export function tulisStat({ G, S, inti, barisan, efek }: PentasPentoldaki): string {
  const { gift, gratis, koin } = S.akun;
  return [
    `Diterapkan ${fmtAngka(gift)} · gratis ${fmtAngka(gratis)} · tunda ${fmtAngka(inti.tertunda())}`,
    `Koin       pembeli ${fmtAngka(koin.maju)} · oyen ${fmtAngka(koin.mundur)}`,
    `Titik temu ${S.pos.toFixed(1)} / ${S.A.panjang} m · laju ${S.laju.maju.toFixed(1)} / ${S.laju.mundur.toFixed(1)}`,
    `HP         gerbang ${fmtHpPentoldaki(S.hpGerbang)} · gerobak ${fmtHpPentoldaki(S.hpGerobak)}`,
    `Barisan    ${fmtAngka(S.jumlah.maju)} / ${fmtAngka(S.jumlah.mundur)} · tokoh ${barisan.jumlahTokoh()} · efek ${efek.aktif()}`,
    `Fase       ${S.fase} · ronde ${S.ronde} · WIN ${S.win} · ${G.kualitas}`,
  ].join('\n');
}

/** Short cuts for tests and media tools. */
export const buatAlatUji = ({ G, inti }: PentasPentoldaki) => ({
  otomatis: inti.setOtomatis,
  setel: inti.setel,
  langkah: LANGKAH_PENTOLDAKI,
  banjir(perDetik: number, daftar?: readonly string[]) {
    G.banjir = saringReal(perDetik, 0, 1e6, 0);
    // An empty list counts as no list; a remainder by its length of 0 would pick no kind at all.
    G.banjirKind = daftar?.length ? daftar : null;
  },
});
