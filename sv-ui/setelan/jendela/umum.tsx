import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilDefinisiGame, type DefinisiGame } from '../../inti/model-game/definisi';
import { jalurAsetGame } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { judulJendela, type Layar } from './kendali';
import { PanelJendelaGame } from './panel';

const tegak = (game: string, nama = 'latar') => ({ tegak: jalurAsetGame(game, `aturan/${nama}-tegak.webp`) });
const datar = (game: string) => ({ datar: jalurAsetGame(game, 'aturan/latar-datar.webp') });

/** A key that ends in "DK" is the game's two-camp mode. */
export const LATAR_JENDELA_GAME: Readonly<Record<string, Partial<Record<Layar, string>>>> = {
  bendungan: datar('bendungan'),
  pacu: datar('pacu'),
  zombi: { ...tegak('zombi'), ...datar('zombi') },
  pentoldaki: tegak('pentoldaki'),
  tangga: tegak('tangga'),
  kualibelanga: tegak('kualibelanga'),
  kualibelangaDK: tegak('kualibelanga', 'duakubu'),
  pacu3: tegak('pacu3'),
  pacu3DK: tegak('pacu3', 'duakubu'),
};

export const susunLangkahPasangLive = (def: Pick<DefinisiGame, 'nama' | 'kendali'>, awal?: string, aksi?: string) => [
  `${awal || def.kendali} Jendela tetap jalan walau jendela lain yang dipilih.`.trim(),
  `Tambahkan Window Capture "${judulJendela(def.nama)}". Overlay lain ditambahkan seperti biasa.`,
  aksi || 'Gift, like, follow & share penonton langsung jadi aksi di game sesuai Aksi game.',
];

export function JendelaGameUmum({ game: { id } }: PropsGame) {
  const def = ambilDefinisiGame(id);
  if (!def) return null;
  return (
    <PanelJendelaGame gid={id} layar={ambilMilik(LATAR_JENDELA_GAME, id)} langkahInfo={susunLangkahPasangLive(def)} />
  );
}
