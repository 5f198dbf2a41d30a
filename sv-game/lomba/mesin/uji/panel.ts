/*
 * Assembles the scenario panel of a race out of data and hands it to buatPanelSkenario in one
 * call. Buttons for gifts, prices, tapper patterns and scenes are derived from the shared kind
 * lists and from the scenario's own lists, while the game passes in its remaining groups
 * ready-made. The status goes over as a function, so the line of text is put together from the
 * race's state at each call.
 */
import { buatPanelSkenario, kelompokSuara, type TombolUji, tombolUji } from '../../../runtime/panel-skenario';
import { KIND_TINGKAT, LIKE } from '../../../shared/lomba';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { GameLomba } from '../halaman/game';
import { type AlatPenguji, type KaitPenguji, statusUjiLomba } from './penguji';
import { tombolKoin, tombolUjiAksiLomba } from './tombol';

/** A game's share of the scenario panel. */
export interface IsiPanelSkenario extends Pick<KaitPenguji<unknown, unknown>, 'bunyi'> {
  id: string;
  /** The game's title. */
  nama: string;
  /**
   * These three groups are shown as handed in, each under its own heading.
   */
  banyak: readonly TombolUji[];
  lomba: readonly TombolUji[];
  alat: readonly TombolUji[];
}

const KOIN_UJI = [2, 9, 20, 60, 99, 199];
/**
 * Pairs the kinds of both teams by index, so that equal levels stand side by side. Both lists must
 * therefore be equally long; a missing partner would leave an undefined kind for the button
 * builder to look up.
 */
const URUT_AKSI = [...KIND_TINGKAT.maju.flatMap((kind, i) => [kind, KIND_TINGKAT.mundur[i]]), LIKE.maju, LIKE.mundur];

/**
 * Entries that do not apply come out as false or null and are filtered away before joining: the
 * duel while its level is 0, the pattern while nobody taps. Seconds are rounded up, so 9.2 left
 * reads as 10.
 */
function barisStatus(game: GameLomba, { loop, bus }: AlatPenguji): string {
  const s = statusUjiLomba(game.pentas);
  const { pola } = game.skenario;
  return [
    `fps ${loop.fps}`,
    `${s.fase} lomba ${s.ronde}`,
    `sisa ${Math.ceil(s.sisa)}`,
    `selisih ${s.gap} m`,
    `host ${s.host} ${game.teksRantai()}`,
    `arus ${s.arus} (▶${s.maju} ◀${s.mundur})`,
    s.adu > 0 && `ADU Lv${s.adu}`,
    `WIN ${s.win}`,
    `partikel ${s.partikel}`,
    `bus ${bus.total}/${bus.applied}`,
    pola && `ketuk ${pola}`,
  ]
    .filter(Boolean)
    .join(' · ');
}

/** The panel of buttons that plays every gift, moment and scene of a race. */
export function pasangPanelSkenario(game: GameLomba, alat: AlatPenguji, isi: IsiPanelSkenario) {
  const { skenario } = game;
  const { labelTim } = game.pentas.rupa.teks;
  const aksi = URUT_AKSI.map((kind) => tombolUjiAksiLomba(game, kind));
  const berkoin = KOIN_UJI.flatMap((koin) => DAFTAR_TIM.map((sisi) => tombolKoin(game, sisi, koin)));
  const pola = [...skenario.daftarPola, ''].map((pola) => ({
    ...tombolUji(pola.toUpperCase() || 'Mati', () => skenario.ketukOtomatis(pola)),
    data: { pola },
  }));
  // A press drops the jobs still queued in the scenario before its scene is set.
  const adegan = skenario.daftarAdegan.map((adegan) => ({
    ...tombolUji(adegan, () => skenario.adegan(adegan)),
    data: { adegan },
  }));
  // The sound group needs just the bus, which is why the rest of each row is dropped.
  const bunyi = Object.entries(isi.bunyi).map(([kunci, [bus]]) => [kunci, bus] as const);

  buatPanelSkenario({
    id: isi.id,
    judul: `Skenario uji ${isi.nama}`,
    suara: alat.suara,
    status: () => barisStatus(game, alat),
    kelompok: [
      { judul: `Aksi (Tim ${labelTim.maju} ▶ / ◀ Tim ${labelTim.mundur})`, tombol: aksi },
      { judul: 'Gift berkoin (tingkat dari koin, kurva halus)', tombol: berkoin },
      { judul: 'Banyak sekaligus · duel', tombol: isi.banyak },
      { judul: 'Lomba', tombol: isi.lomba },
      { judul: 'Pengetuk otomatis (DEMO)', tombol: pola },
      { judul: 'Adegan (siap foto)', tombol: adegan },
      kelompokSuara(alat.suara, bunyi),
      { judul: 'Alat', tombol: isi.alat },
    ],
  });
}
