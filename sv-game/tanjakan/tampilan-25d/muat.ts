// From the loading screen to the running game.
import { buatElemen } from '../../runtime/elemen';
import { type LoopHalaman, tungguHuruf } from '../../runtime/halaman';
import { jepit } from '../../shared/bersih/saring';
import { dahulukanGambar } from '../../shared/suara/berkas';
import { BATAS_MUAT_DETIK } from '../../shared/tanjakan/tabel-25d';
import { tunggu } from '../../shared/tunggu';
import {
  ADEGAN_25,
  dengar,
  GRUP_INTI,
  GRUP_PERLU,
  hangatkan,
  kosongkanCacheTeks,
  muatAset,
  muatGrup,
  RENDER_25,
  tahanSelamaMuat,
} from '../kanvas';
import type { TanjakanTersambung } from '../sambungkan';
import type { Game25 } from './game';

const BATAS_MS = 1000 * BATAS_MUAT_DETIK;
const PUDAR_MS = 380;

function buatLayarMuat25(panggung: HTMLElement) {
  const layar = buatElemen('div', 't25-muat');
  const isi = buatElemen('div', 't25-muat-isi');
  const mobil = Object.assign(buatElemen('img', 't25-muat-mobil'), { alt: '', src: 'tanjakan25/ikon/mobil-mbg.webp' });
  const bar = buatElemen('div', 't25-muat-bar');
  const isiBar = bar.appendChild(buatElemen('div', ''));
  // A picture that fails to load is taken out, so that no broken image shows.
  mobil.onerror = () => mobil.remove();
  isi.append(mobil, buatElemen('div', 't25-muat-judul', 'Lereng Berani'), bar);
  isi.append(buatElemen('div', 't25-muat-teks', 'Memuat arena…'));
  layar.append(isi);
  panggung.append(layar);
  return {
    progres(rasio: number) {
      isiBar.style.width = `${Math.round(100 * jepit(rasio, 0, 1))}%`;
    },
    // The element stays for the length of the fade and is removed after it, so the caller can wait
    // until the screen is gone.
    async selesai() {
      layar.classList.add('pergi');
      await tunggu(PUDAR_MS);
      layar.remove();
    },
  };
}

/** Loads the art while the loop runs. Call it right after the wiring, so that it holds the countdown in time. */
export async function mulaiTanjakan25(
  { S, dunia }: Game25,
  loop: LoopHalaman,
  { pulihan, penahan }: TanjakanTersambung,
  panggung: HTMLElement,
): Promise<void> {
  // A restored game that is past `siap` gets no loading screen, as it would cover a round in
  // progress. All later uses allow for null.
  const layar = pulihan && S.fase !== 'siap' ? null : buatLayarMuat25(panggung);
  layar?.progres(0.04);
  // Loading fills the bar from 4 to 94 percent, so half the art shows as 49. The rest is filled at
  // the end.
  const berhentiDengar = dengar('progres', ({ rasio }) => layar?.progres(0.04 + 0.9 * rasio));
  // The hold is taken before the loop starts, or the first steps could already count down.
  const lepas = tahanSelamaMuat(S, penahan);
  loop.start();
  const seni = muatAset({ kualitas: RENDER_25.kualitas, grup: GRUP_INTI });
  // Art and fonts are awaited together, but no longer than the limit. A failed load rejects at
  // once and reaches the caller after the `finally` block.
  const termuat = Promise.race([Promise.all([seni, tungguHuruf(BATAS_MS)]), tunggu(BATAS_MS)]);
  dahulukanGambar(termuat);
  try {
    await termuat;
    // Text cached while the fonts were still on their way would keep its fallback letters.
    kosongkanCacheTeks();
    await hangatkan({ grup: GRUP_INTI });
    dunia.hangatkanUbin();
  } finally {
    // This part also runs after an error, so the hold is released and the screen goes away in any
    // case.
    berhentiDengar();
    ADEGAN_25.siapGambar = true;
    layar?.progres(1);
    await lepas(500, 120);
    await layar?.selesai();
  }
  // The second group waits for the first to be complete, even if the time limit has already let
  // the game go on.
  void seni.then(() => muatGrup(GRUP_PERLU));
}
