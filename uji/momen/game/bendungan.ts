import { Group, PerspectiveCamera, Texture } from 'three';
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { buatAktorAksiBendungan } from '../../../sv-game/sungai/bendungan/aksi';
import { buatAwanTitik } from '../../../sv-game/sungai/bendungan/dunia/titik';
import { buatKolomKartu } from '../../../sv-game/sungai/bendungan/hud/kartu';
import type { KartuAksi } from '../../../sv-game/sungai/bendungan/inti/tipe';
import { buatKameraBendungan } from '../../../sv-game/sungai/bendungan/tampilan/kamera';
import { DAFTAR_SISI } from '../../../sv-game/sungai/bendungan/tetapan';
import { bukaBendungan } from '../../inti-sungai';
import type { BarisMomen, Sebutan } from '../permainan';
import { bacaLabel, buatHalamanSungai, diam, El } from '../sungai';

/** Such as "Ani ×1.200 · air turun 3,1 m". */
function bacaKartu(el: El): Sebutan[] {
  // The text is in the card's second child. One that does not match leaves `nama` undefined, and
  // the card names nobody.
  const [, nama, n, air] = /^(.*) ×([\d.]+) · air \S+ ([\d.,]+) m$/.exec(el.isi[1].teks) ?? [];
  if (!nama || el.kelas.has('pudar')) return [];
  // Indonesian numbers: "1.200" becomes 1200 and "3,1" becomes 3.1. The dots must go first, or the
  // new decimal point would be removed with them and give 31.
  const angka = (teks: string) => Number(teks.replaceAll('.', '').replace(',', '.'));
  // A card for "Ani, Budi" gives two entries with the same `kartu`, each with the whole card's
  // count and metres.
  return nama.split(', ').map((satu) => ({ tempat: 'kartu', kartu: el, nama: satu, n: angka(n), nilai: angka(air) }));
}

export const BARIS: BarisMomen = {
  game: 'bendungan',
  buka(aturan, potret) {
    const halaman = buatHalamanSungai();
    const camera = new PerspectiveCamera(56, 390 / 844, 0.1, 2000);
    const kamera = buatKameraBendungan(camera);
    // The camera is placed once here; `langkah` does not move it, so labels are read from one
    // fixed view.
    kamera.ukur(0);
    kamera.arahkan(0, 0);
    const grup = new Group();
    // `siap` never settles, so nothing that waits for it goes on.
    const dunia = diam<never>({
      ...{ dunia: grup, normalAir: new Texture(), alur: new Texture(), air: 7, hilirY: 0, siap: new Promise(() => {}) },
      // The first argument is ignored and 9 put in its place, whatever the caller asks for.
      awanTitik: (_: number, warna: string) => buatAwanTitik(grup, 9, warna, 1, 1),
    });
    return halaman.di(() => {
      const aksi = buatAktorAksiBendungan(dunia, { partikel: 0.1 } as never);
      const hud = new El();
      const kolom = { jaga: buatKolomKartu(hud as never, 'jaga'), banjir: buatKolomKartu(hud as never, 'banjir') };
      const toast = (kartu: KartuAksi) => kolom[kartu.tim](kartu);
      const pentas = {
        mulai: aksi.mulai,
        // Only the result `kalah` starts the actors' `jebol`; others do nothing here.
        akhir: (hasil: string) => hasil === 'kalah' && aksi.jebol(),
        pulihkan: aksi.pulihkan,
      };
      const { bus, inti } = bukaBendungan(aturan, { toast }, pentas);
      // Restored only now, when the core already has the columns and actors to pass things on to.
      if (potret) inti.dariPotret(potret);
      const { S } = inti;
      const meter = () =>
        DAFTAR_SISI.flatMap((g) => Object.entries(S.mvp[g]).map(([nama, { m }]) => [nama, m] as const));
      let jam = 0;
      return {
        hz: 30,
        terima: ({ kind, n, by, ev, av, koin, kg }) => bus.ingest(kind, n, by, ev, av, koin, kg),
        langkah: (dt) =>
          halaman.di(() => {
            halaman.maju(dt);
            // Four short core steps for each call: at 30 calls a second, 1/120 s each.
            for (let i = 0; i < 4; i++) inti.step(dt / 4);
            jam += dt;
            aksi.update(dt, jam);
          }),
        // The result shows its podium, and covers cards and names.
        sebutan: () =>
          S.fase === 'hasil'
            ? DAFTAR_TIM.flatMap((tim) => S.dataHasil?.podium[tim] ?? []).map(({ nama }) => ({
                tempat: 'podium',
                kartu: nama,
                nama,
              }))
            : [
                ...hud.isi.flatMap((satu) => satu.isi.flatMap(bacaKartu)),
                ...aksi.label(camera).flatMap(({ kind, teks }) => bacaLabel(kind, teks)),
              ],
        // A big flood ends a round, and its result is no play.
        diam: () => S.fase === 'hasil',
        potret: inti.potret,
        papan: () => ({ ronde: S.ronde, nilai: Object.fromEntries(meter()) }),
        // The metres of both sides are added, not set against each other.
        gerak: () => meter().reduce((jumlah, [, m]) => jumlah + m, 0),
      };
    });
  },
};
