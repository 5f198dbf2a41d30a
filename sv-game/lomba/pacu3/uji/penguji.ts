/*
 * Gives testers a handle on a running race: an object with its state and its scenarios, and a
 * panel of buttons for the same scenarios. The object joins the tools common to the races with
 * this race's own. It is published first, and the panel follows only where the page has one and
 * the tools are allowed.
 */
import { tombolBernama } from '../../../runtime/panel-skenario';
import { KESULITAN, NAMA } from '../../../shared/pacu3';
import { pasangPanelSkenario } from '../../mesin/uji/panel';
import { type AlatPenguji, buatPengujiLomba, duaDesimal, statusUjiLomba } from '../../mesin/uji/penguji';
import { tombolAturan, tombolUmumLomba } from '../../mesin/uji/tombol';
import { memoriStikerLomba } from '../aksi';
import type { GamePacu3 } from '../game';
import type { PentasPacu3 } from '../pentas';
import { memoriTurunanLomba, statusAsetPacu3, statusSeniPacu3 } from '../seni';
import { seniTerpasangPacu3 } from '../seni/daftar';
import { BUNYI_PACU3 } from '../suara';

const DETIK_TERAKHIR = 10.2;

/**
 * A snapshot of plain values: `tempel` gives just its keys and `foto` whether there is one. The
 * race's own fields come after the common ones and win where a name is the same.
 */
function statusUjiPacu3(pentas: PentasPacu3) {
  const { host, lajuGift, tempel, penari, vis, A, foto } = pentas.keadaan;
  return {
    ...statusUjiLomba(pentas),
    rantai: host.rantai,
    pacu: host.pacu,
    ketukN: host.ketukN,
    serentak: host.serentakN,
    kacau: host.kacauN,
    giftMaju: duaDesimal(lajuGift.maju),
    giftMundur: duaDesimal(lajuGift.mundur),
    tempel: Object.keys(tempel),
    penari: penari.pose,
    sainganX: Math.round(pentas.xSaingan()),
    lentur: duaDesimal(vis.lentur),
    kesulitan: A.kesulitan,
    foto: foto !== null,
  };
}

/**
 * True for each slot that holds art, false for one that is still null.
 */
const slotSeni = () =>
  Object.fromEntries(Object.entries(seniTerpasangPacu3).map(([nama, seni]) => [nama, seni !== null]));

function buatPenguji(game: GamePacu3, alat: AlatPenguji) {
  // A function, not a value, so every call reads the race as it is then.
  const { hujan, duaRaja, kompang, aduKuat100, keSisa, fotoFinis } = game.skenario;
  const status = () => statusUjiPacu3(game.pentas);
  return {
    ...buatPengujiLomba(game, alat, {
      status,
      aset: () => ({ ...statusAsetPacu3(), seni: statusSeniPacu3(), slot: slotSeni() }),
      memori: { gambar: () => statusAsetPacu3().memoriGambar, tint: memoriTurunanLomba, stiker: memoriStikerLomba },
      bunyi: BUNYI_PACU3,
    }),
    bus: alat.bus,
    keadaan: status,
    hujan,
    duaRaja,
    kompang,
    paksaAdu: aduKuat100,
    paksaFinis: fotoFinis,
    // The default is used when no argument is given; any other number of seconds is passed on as
    // it is.
    keDetikTerakhir: (detik = DETIK_TERAKHIR) => keSisa(detik),
  };
}

/**
 * Taken from the builder, so a new member there is typed on the global as well.
 */
export type PengujiPacu3 = ReturnType<typeof buatPenguji>;

declare global {
  // It has to be `var`: a `let` or `const` would not become a property of globalThis.
  var PACU3_UJI: PengujiPacu3;
}

function pasangPanel(game: GamePacu3, alat: AlatPenguji) {
  const { skenario } = game;
  // Buttons common to the races, mixed in among this race's own. The array order is the order
  // handed to the panel, and `teks` after the spread replaces the common label.
  const umum = tombolUmumLomba(game);
  pasangPanelSkenario(game, alat, {
    id: 'p3Skenario',
    nama: NAMA,
    bunyi: BUNYI_PACU3,
    banyak: [
      umum.combo,
      tombolBernama('hujan', 'Hujan serindit & patin', skenario.hujan),
      umum.banjir,
      tombolBernama('duaRaja', 'Gajah × Harimau (VS)', skenario.duaRaja),
      ...umum.duel,
      tombolBernama('kompang', 'Kompang tepian', skenario.kompang),
    ],
    lomba: [
      umum.salip,
      { ...umum.akhir, teks: 'Ke 10 detik terakhir (PACU!)' },
      ...umum.finis,
      tombolBernama('rekor', 'REKOR SERENTAK', skenario.rekor),
      ...umum.ulang,
    ],
    alat: [tombolAturan(game, 'Kesulitan', 'kesulitan', KESULITAN), ...umum.alat],
  });
}

/** Publishes the tester as `PACU3_UJI`, on every page. */
export function pasangPengujiPacu3(game: GamePacu3, alat: AlatPenguji): PengujiPacu3 {
  globalThis.PACU3_UJI = buatPenguji(game, alat);
  if (alat.berpanel && alat.alatBoleh) pasangPanel(game, alat);
  return PACU3_UJI;
}
