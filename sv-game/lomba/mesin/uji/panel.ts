import '../../../runtime/panel-uji.css';
import './panel.css';
import { buatElemen, buatTombol } from '../../../runtime/elemen';
import { KIND_TINGKAT, LIKE } from '../../../shared/lomba';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { GameLomba } from '../halaman/game';
import { type AlatPenguji, type KaitPenguji, statusUjiLomba } from './penguji';
import { type TombolUji, tombolKoin, tombolUji, tombolUjiAksiLomba } from './tombol';

/** A game's share of the scenario panel. */
export interface IsiPanelSkenario extends Pick<KaitPenguji<unknown, unknown>, 'bunyi'> {
  id: string;
  /** The game's title. */
  nama: string;
  banyak: readonly TombolUji[];
  lomba: readonly TombolUji[];
  alat: readonly TombolUji[];
}

const KOIN_UJI = [2, 9, 20, 60, 99, 199];
const SELANG_STATUS_MS = 500;
const URUT_AKSI = [...KIND_TINGKAT.maju.flatMap((kind, i) => [kind, KIND_TINGKAT.mundur[i]]), LIKE.maju, LIKE.mundur];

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

function tombolSuara({ suara }: AlatPenguji, pilihan: HTMLSelectElement): TombolUji[] {
  let musik = true;
  function alihMusik() {
    if (!suara) return;
    musik = !musik;
    suara.musik(musik);
  }
  return [
    tombolUji('▶ Putar', () => suara?.coba(pilihan.value)),
    tombolUji(() => `Musik: ${musik ? 'on' : 'off'}`, alihMusik),
  ];
}

function elemenTombol({ teks, klik, kecil, kelas = '', data }: TombolUji, { suara }: AlatPenguji): HTMLElement {
  const tombol = buatTombol(kelas, '', () => {
    suara?.siap();
    tombol.blur();
    klik();
    tulis();
  });
  const tulis = () =>
    tombol.replaceChildren(
      typeof teks === 'string' ? teks : teks(),
      ...(kecil ? [buatElemen('small', '', kecil)] : []),
    );
  Object.assign(tombol.dataset, data);
  tulis();
  return tombol;
}

/** The panel of buttons that plays every gift, moment and scene of a race. */
export function pasangPanelSkenario(game: GameLomba, alat: AlatPenguji, isi: IsiPanelSkenario) {
  const { skenario } = game;
  const { labelTim } = game.pentas.rupa.teks;
  const kelompok = (judul: string, tombol: readonly TombolUji[], ...sebelum: Node[]) => [
    buatElemen('div', 'dev-judul', judul),
    ...sebelum,
    buatElemen(
      'div',
      'dev-grid',
      tombol.map((satu) => elemenTombol(satu, alat)),
    ),
  ];
  const aksi = URUT_AKSI.map((kind) => tombolUjiAksiLomba(game, kind));
  const berkoin = KOIN_UJI.flatMap((koin) => DAFTAR_TIM.map((sisi) => tombolKoin(game, sisi, koin)));
  const pola = [...skenario.daftarPola, ''].map((pola) => ({
    ...tombolUji(pola.toUpperCase() || 'Mati', () => skenario.ketukOtomatis(pola)),
    data: { pola },
  }));
  const adegan = skenario.daftarAdegan.map((adegan) => ({
    ...tombolUji(adegan, () => skenario.adegan(adegan)),
    data: { adegan },
  }));
  const bunyi = Object.entries(isi.bunyi).map(([kunci, [bus]]) => new Option(`${kunci} · ${bus}`, kunci));
  const pilihan = buatElemen('select', '', bunyi);
  const status = buatElemen('div', 'dev-stat');

  const panel = buatElemen('aside', 'dev lomba-skenario', [
    buatElemen('div', 'dev-kepala', [
      buatElemen('b', '', `Skenario uji ${isi.nama}`),
      buatTombol('dev-lipat', '–', () => panel.classList.toggle('lipat')),
    ]),
    buatElemen('div', 'dev-isi', [
      ...kelompok(`Aksi (Tim ${labelTim.maju} ▶ / ◀ Tim ${labelTim.mundur})`, aksi),
      ...kelompok('Gift berkoin (tingkat dari koin, kurva halus)', berkoin),
      ...kelompok('Banyak sekaligus · duel', isi.banyak),
      ...kelompok('Lomba', isi.lomba),
      ...kelompok('Pengetuk otomatis (DEMO)', pola),
      ...kelompok('Adegan (siap foto)', adegan),
      ...kelompok('Suara', tombolSuara(alat, pilihan), pilihan),
      ...kelompok('Alat', isi.alat),
      status,
    ]),
  ]);
  panel.id = isi.id;
  document.body.append(panel);
  setInterval(() => {
    status.textContent = barisStatus(game, alat);
  }, SELANG_STATUS_MS);
}
