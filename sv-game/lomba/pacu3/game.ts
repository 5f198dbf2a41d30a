/*
 * Puts the race together: it builds the stage, hooks crew, cards, banners and sound to it, and
 * passes the shared game engine a set of callbacks for what is particular to this race. The
 * callbacks close over one `pentas` and read its `keadaan` when they are called, so they see the
 * current race. The listeners are in place before the engine is built, so they also hear what it
 * may set off at its start.
 */
import { namaUji } from '../../shared/aturan/penonton';
import { ATURAN_BAWAAN, cleanOverlay } from '../../shared/pacu3';
import { buatGameLomba, type GameLomba } from '../mesin/halaman/game';
import { panaskanHurufLomba } from '../mesin/halaman/pemanasan';
import type { OpsiGameLomba } from '../mesin/halaman/tipe';
import { daftarPemanasanStikerLomba } from '../mesin/kartu/pemanasan';
import type { KartuGiftLomba } from '../mesin/pentas';
import {
  dengarLemparanLomba,
  mulaiRawatAksiPacu3,
  perbaruiAksiPacu3,
  pulihkanAksiPacu3,
  stikerAksiLomba,
} from './aksi';
import { gambarBingkaiPacu3 } from './bingkai';
import { bungkusKindPacu3, catatFollowerPacu3, serahkanGiftPacu3 } from './bus';
import { gambarDuniaBelakangPacu3 } from './dunia';
import { dengarGiftKartuLomba } from './hud/kartu';
import { langkahHudPacu3, pasangSpandukLomba } from './hud/reaksi';
import { dengarReaksiAwakPacu3, dudukkanPendayungPacu3, perbaruiAwakPacu3 } from './jalur';
import { buatPentasPacu3, type PentasPacu3 } from './pentas';
import { daftarPemanasanPacu3 } from './seni';
import type { SuaraPacu3 } from './suara';
import { buatSkenarioPacu3, type SkenarioPacu3 } from './uji/skenario';

export type GamePacu3 = GameLomba<PentasPacu3, SkenarioPacu3>;

const splashBesar = ({ jenis }: KartuGiftLomba) => jenis === 'besar';

/** The long-boat race with its scenes, cards and sound at work. It lives as long as its page. */
export function buatGamePacu3(opsi: OpsiGameLomba<SuaraPacu3>): GamePacu3 {
  // `aturan` stands after the spread, so that the default also replaces one that is given as
  // undefined.
  const pentas = buatPentasPacu3({ ...opsi, aturan: opsi.aturan ?? ATURAN_BAWAAN });
  const { keadaan } = pentas;
  const { inti, ctx } = pentas.konteks;
  dengarLemparanLomba(pentas);
  dengarReaksiAwakPacu3(pentas);
  dengarGiftKartuLomba(pentas);
  pasangSpandukLomba(pentas);
  opsi.suara?.pasang(inti, keadaan);
  mulaiRawatAksiPacu3();

  return buatGameLomba(
    pentas,
    {
      cleanOverlay,
      buatSkenario: buatSkenarioPacu3,
      // Other kinds of input are ignored. The core judges the tap by its own time `t`, while the
      // drawing gets the game's clock, on which `vis` is kept.
      masukan(jenis, t) {
        if (jenis !== 'tekan') return;
        inti.tekan(t);
        keadaan.vis.tekanT = keadaan.now;
      },
      bus: {
        // The follower is noted here because the name `by` does not go on into the bundle's kind.
        bungkus(kind, by, ev) {
          catatFollowerPacu3(pentas, by, ev);
          return bungkusKindPacu3(kind, ev);
        },
        serahkan: (entri) => serahkanGiftPacu3(inti, entri),
      },
      langkahAdegan(dt) {
        perbaruiAksiPacu3(pentas, dt);
        perbaruiAwakPacu3(pentas, dt);
      },
      langkahHud() {
        langkahHudPacu3(pentas);
        // The button leaves with its drum, or it would lie on the result card.
        opsi.antarmuka?.istirahatkanTombol(keadaan.fase === 'hasil');
      },
      // True while at least one big gift's splash is showing.
      tutupKomentar: () => keadaan.splash.some(splashBesar),
      gambar: () => gambarBingkaiPacu3(pentas),
      pulihVisual() {
        pulihkanAksiPacu3(pentas);
        // NaN stands for no known place. It equals nothing, itself included, and spreads through
        // sums, so code that reads `x` has to test for it first.
        keadaan.saingan.x = Number.NaN;
      },
      saatGabung(nama, tim) {
        // Test viewers get no seat in the boat; `namaUji` tells them by their name.
        if (!namaUji(nama)) dudukkanPendayungPacu3(pentas, nama, tim);
      },
      saatCara: ({ likeTiap }) => inti.setLikeTiap(likeTiap),
      // Before there is a result the podium is undefined instead of an error.
      lengkapiHasil: () => ({ podiumTim: keadaan.hasil?.podium }),
      teksRantai: () => `SERENTAK ×${keadaan.host.rantai}${keadaan.host.pacu ? ' PACU!' : ''}`,
      // The list is made when it is asked for, and its entries are functions, so the drawing they
      // do can be spread over time.
      daftarPemanasan: () => [
        ...daftarPemanasanPacu3(ctx),
        () => gambarDuniaBelakangPacu3(pentas),
        ...daftarPemanasanStikerLomba(pentas, stikerAksiLomba),
        () => panaskanHurufLomba(ctx),
      ],
    },
    opsi,
  );
}
