/*
 * Starts the page in its melayang version: it merges the assets, then hands mulaiTangga the game
 * builder, defaults, storage, panel buttons and test hooks. The merge must stay ahead of the
 * start.
 */
import { potongAwal } from '../../shared/bersih/saring';
import { BAWAAN_MELAYANG } from '../game/bawaan.tetap';
import { mulaiTangga } from '../game/halaman';
import { KATALOG_M, URUT_PANDUAN_M } from '../lajur';
import { gabungAsetMelayang } from './aset';
import { buatGameMelayang, type GameMelayang } from './game';
import { pasangUjiMelayang } from './penguji';
import { simpananMelayang } from './simpan';

const LAPORAN_AKSI_MAKS = 20;
/**
 * Counts for as long as the page lives. Unknown actions beyond the twentieth are dropped silently,
 * so a stream of them cannot flood the error reports.
 */
let dilaporkan = 0;

/**
 * An action without a price, or with price 0, shows its name alone.
 */
const tombolPanel = Object.values(KATALOG_M).map(({ km, sisi, nama, koin }) => [
  km,
  { g: sisi === 'naik' ? 'bantuan' : 'musuh', nama: koin ? `${nama} ${koin}` : nama },
]);

// Before the page's HUD and sound engine are built, which look into the tables.
gabungAsetMelayang();
void mulaiTangga<GameMelayang>({
  versi: 'melayang',
  bawaan: BAWAAN_MELAYANG,
  buatGame: buatGameMelayang,
  simpanan: simpananMelayang,
  teksMuat: 'Menyiapkan batu melayang',
  panel: { efek: Object.fromEntries(tombolPanel), urut: URUT_PANDUAN_M },
  aksiAsing({ km, kind }, halaman) {
    if (dilaporkan++ < LAPORAN_AKSI_MAKS)
      halaman.laporGalat('aksi', 'aksi tidak dikenal', potongAwal(km || kind || '', 40));
  },
  pasangUji(bagian) {
    pasangUjiMelayang(bagian);
    return { versi: 'melayang', kirimAksi: bagian.game.kirimAksi };
  },
});
