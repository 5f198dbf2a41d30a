import { antrekanGift } from '../../runtime/terbesar';
import { jepit } from '../../shared/bersih/saring';
import { modulGerobak } from '../../shared/roblox/gerobak';
import { fotoPenonton, namaPenonton } from '../bersama/penonton';
import { el, kotak, lukis, putarUlang, type Simpul } from '../bersama/simpul';
import { lencanaRoblox } from './panel';
import type { Sorot } from './pesan';

const ANTREAN_MAKS = 3;
const JEDA_MS = 500;

const kartuSorot = ({ by, penerima }: Sorot): Simpul => ({
  ...kotak(
    'sorot',
    kotak('wajah', fotoPenonton({ nama: by.name, avatar: by.avatar }), el('span', 'pahlawan', '🦸')),
    kotak(
      'teks',
      el('b', 'judul', 'PAHLAWAN!'),
      namaPenonton(by.name),
      kotak('untuk', el('i', 'noktah'), 'untuk gerobak ', el('bdi', '', penerima.nama)),
      lencanaRoblox(penerima.roblox),
    ),
  ),
  gaya: `--warna:${penerima.warna || modulGerobak.WARNA_HOST}`,
});

type SorotMenunggu = Sorot & { sejak: number };
const nilai = ({ koin }: SorotMenunggu) => koin;
const tunggu = ({ sejak }: SorotMenunggu) => (performance.now() - sejak) / 1000;

/** The card that hails a viewer whose big gift carried a cart; three more can wait for it. */
export function buatSorot(slot: HTMLElement) {
  const antrean: SorotMenunggu[] = [];
  /** Runs while a card has its time, and in the pause before the next: a card that comes then waits its turn. */
  let jadwal: ReturnType<typeof setTimeout> | undefined;
  /** Whom the last card has named. */
  let disebut = '';

  function tutup() {
    clearTimeout(jadwal);
    jadwal = undefined;
    slot.classList.remove('masuk');
    slot.classList.add('sembunyi');
  }

  function selesai() {
    tutup();
    const berikut = antrean.shift();
    if (berikut) jadwal = setTimeout(buka, JEDA_MS, berikut, false);
  }

  function buka(sorot: Sorot, lekat: boolean) {
    disebut = sorot.by.name;
    lukis(slot, kartuSorot(sorot));
    slot.classList.remove('sembunyi');
    putarUlang(slot, 'masuk');
    clearTimeout(jadwal);
    jadwal = lekat ? undefined : setTimeout(selesai, jepit(sorot.dtk, 3, 20) * 1000);
  }

  tutup();
  return {
    /** A sticky card stays until the next one. */
    tampilkan(sorot: Sorot, lekat: boolean) {
      const sama = antrean.find(
        ({ by, penerima }) => by.name === sorot.by.name && penerima.nama === sorot.penerima.nama,
      );
      if (lekat || jadwal === undefined) buka(sorot, lekat);
      else if (sama) sama.koin += sorot.koin;
      else {
        const baru = { ...sorot, sejak: performance.now() };
        // Who has just been read does not go before who waits.
        if (sorot.by.name === disebut) antrean.push(baru);
        else antrekanGift(antrean, baru, nilai, tunggu);
        const terkecil = Math.min(...antrean.map(({ koin }) => koin));
        if (antrean.length > ANTREAN_MAKS)
          antrean.splice(
            antrean.findLastIndex(({ koin }) => koin === terkecil),
            1,
          );
      }
    },
    sembunyikan() {
      antrean.length = 0;
      tutup();
    },
  };
}
