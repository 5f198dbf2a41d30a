import { buatElemen } from '../../../runtime/elemen';
import { jepit } from '../../../shared/bersih/saring';
import { kelasLomba, type RupaHalaman } from './rupa';

export interface LayarMuatLomba {
  tampil(): void;
  progres(rasio: number): void;
  /** Resolves when the screen has faded away. */
  selesai(): Promise<void>;
}

const SELANG_TIPS_MS = 2400;
/** A little more than the style sheet's fade. */
const LAMA_PERGI_MS = 380;

/** Fills an element with the loading screen, still hidden. The tips are asked for whenever one is shown. */
export function tampilkanMuatLomba(
  layar: HTMLElement,
  rupa: RupaHalaman,
  tips: () => readonly string[],
): LayarMuatLomba {
  const bagian = (nama: string, isi?: Node[]) => buatElemen('div', kelasLomba(rupa, `muat-${nama}`), isi);
  const judul = rupa.muat.judul.split(/ (vs) /).map((kata) => buatElemen(kata === 'vs' ? 'small' : 'span', '', kata));
  const isian = buatElemen('i', '');
  const barisTips = bagian('tips');
  layar.hidden = true;
  layar.append(
    bagian('sinar'),
    bagian('judul', [
      buatElemen('b', '', judul.flatMap((kata) => [' ', kata]).slice(1)),
      buatElemen('p', '', rupa.muat.subjudul),
    ]),
    bagian('bilah', [isian]),
    barisTips,
  );
  let nomorTips = 0;
  let waktuTips: ReturnType<typeof setInterval> | undefined;

  function tipsBerikut() {
    const semua = tips();
    barisTips.textContent = semua[nomorTips++ % semua.length];
  }

  return {
    tampil() {
      layar.hidden = false;
      layar.classList.remove('pergi');
      tipsBerikut();
      clearInterval(waktuTips);
      waktuTips = setInterval(tipsBerikut, SELANG_TIPS_MS);
    },
    progres(rasio) {
      isian.style.width = `${Math.round(100 * jepit(rasio, 0, 1))}%`;
    },
    async selesai() {
      clearInterval(waktuTips);
      if (layar.hidden) return;
      layar.classList.add('pergi');
      await new Promise((lanjut) => setTimeout(lanjut, LAMA_PERGI_MS));
      // It may have been shown again meanwhile.
      layar.hidden = layar.classList.contains('pergi');
    },
  };
}
