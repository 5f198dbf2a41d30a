/*
 * Plays `pacu` without a browser and tells which names are to be seen, from two sources: the scene
 * that the cinema queue shows and the labels over the river. The queue's callbacks keep the
 * current scene in `kini`, which `sebutan` reads between steps. Pieces are turned into coins
 * throughout, so that counts of different kinds can be compared.
 */
import { PerspectiveCamera, Scene } from 'three';
import { AKSI_INTI_PACU, DAFTAR_SISI_PACU, type KindPacu } from '../../../sv-game/shared/pacu';
import { buatSutradaraAksiPacu } from '../../../sv-game/sungai/pacu/adegan/aksi/sutradara';
import { xPerahu, zHaluan } from '../../../sv-game/sungai/pacu/inti/keadaan';
import { buatAntreanSinema, type EntriTayang } from '../../../sv-game/sungai/pacu/inti/sinema';
import { buatKameraPacu } from '../../../sv-game/sungai/pacu/tampilan/kamera';
import { bukaPacu } from '../../inti-sungai';
import type { BarisMomen, Sebutan } from '../permainan';
import { bacaLabel, buatHalamanSungai, sebutBersama } from '../sungai';

/** A gift's coins come as actions of several prices, so that its pieces are counted in coins here. */
const harga = (kind: string) => AKSI_INTI_PACU[kind as KindPacu].koin;

export const BARIS: BarisMomen = {
  game: 'pacu',
  buka(aturan, potret) {
    const halaman = buatHalamanSungai();
    const camera = new PerspectiveCamera(50, 390 / 844, 0.1, 470);
    let kini: EntriTayang | null = null;
    const sinema = buatAntreanSinema({
      onMulai(entri) {
        kini = entri;
      },
      onSelesai() {
        kini = null;
      },
    });
    const aksi = halaman.di(() =>
      buatSutradaraAksiPacu({ scene: new Scene(), q: { partikel: 0.1 }, cipratkan() {}, onSorak() {} }),
    );
    // A replayed action takes the same way as a new one.
    const { bus, inti } = bukaPacu(aturan, { sinema }, { mulai: aksi.mulai, ulang: aksi.mulai });
    if (potret) inti.dariPotret(potret);
    const { S } = inti;
    const kamera = buatKameraPacu(camera, inti);
    kamera.ukur();

    function sebutSinema(): Sebutan[] {
      // Scenes without a name, calls (`panggil`) and types other than `splash` and `puncak` name
      // nobody.
      if (!kini?.nama || kini.kind.startsWith('panggil') || !['splash', 'puncak'].includes(kini.jenis)) return [];
      const { kind, nama, n, meter, per } = kini;
      // At most four others beside the main giver, so one scene names five at most.
      const lain = [...per.keys()].filter((satu) => satu !== nama).slice(0, 4);
      // Three pieces of a 10-coin kind count as 30. The metres are given only when he stands
      // alone, as they belong to the whole scene.
      const isi = { tempat: 'sinema', kartu: kini, n: n * harga(kind), ...(lain.length === 0 && { nilai: meter }) };
      return sebutBersama(isi, [nama, ...lain]);
    }

    return {
      hz: 30,
      terima: ({ kind, n, by, ev, av }) => bus.ingest(kind, n, by, ev, av),
      keping: ({ kind, n = 1 }) => n * harga(kind),
      langkah(dt) {
        // Quarter steps as in `bendungan`; the actors follow afterwards, because they need the
        // boats' new places.
        for (let i = 0; i < 4; i++) inti.step(dt / 4);
        inti.tampak.jam += dt;
        const [bowK, bowL] = DAFTAR_SISI_PACU.map((g) => zHaluan(S, g));
        aksi.update(dt, inti.tampak.jam, { bowK, xK: xPerahu(S, 'kawan'), bowL, xL: xPerahu(S, 'lawan') });
        kamera.update(dt, aksi);
        // three.js refreshes this matrix when it renders, and nothing renders here; without the
        // call, labels would be placed by an old camera position.
        camera.updateMatrixWorld();
      },
      // A peak scene hides the names on the river.
      sebutan: () => [
        ...sebutSinema(),
        ...(S.jeda
          ? []
          : aksi
              .label(camera)
              .flatMap((label) => bacaLabel(label.id, label.teks, harga(label.id.replace(/[\d.]+$/, ''))))),
      ],
      // The same pause that hides the river labels in `sebutan` counts as standing still.
      diam: () => S.jeda,
      potret: inti.potret,
      papan: () => ({
        ronde: S.ronde,
        nilai: Object.fromEntries(
          DAFTAR_SISI_PACU.flatMap((g) => Object.entries(S.mvp[g]).map(([nama, { m }]) => [nama, m])),
        ),
      }),
      gerak: () => DAFTAR_SISI_PACU.flatMap((g) => Object.values(S.mvp[g])).reduce((jumlah, { m }) => jumlah + m, 0),
    };
  },
};
