import { fmtAngka } from '../../shared/angka';
import { AKSI_M, type IdAksiMenara, teksTangga } from '../../shared/menara/aksi';
import { teksKuasaiM } from '../../shared/tangga/dorong';
import { fotoPenonton, gambar, namaPenonton, type Penonton } from '../bersama/penonton';
import { el, kotak, lukis, putarUlang, type Simpul, tebal } from '../bersama/simpul';
import type { Efek } from './pesan';
import { ikonAksi } from './sisi';

const ANTREAN_MAKS = 40;
/** With more cards waiting than this, they hurry. */
const RAMAI = 3;
const LAMA_MS = { ramai: 1200, kuasai: 4000, biasa: 3250 };

interface EntriSorot extends Penonton, Pick<Efek, 'tangga' | 'kuasai' | 'gift'> {
  km: IdAksiMenara;
  n: number;
  /** It brings a camera moment by the streamer's rules. */
  sinema: boolean;
}

function kartuSorot(entri: EntriSorot): Simpul {
  const { km, n, gift } = entri;
  const aksi = AKSI_M[km];
  const pil = aksi.kuasai ? teksKuasaiM(entri.kuasai || aksi.dur) : entri.sinema && 'MOMEN KAMERA';
  const teksGift = [gift?.name, n > 1 && `×${fmtAngka(n)}`].filter(Boolean).join(' ');
  return kotak(
    ['sorot', 'panel', aksi.sisi, entri.sinema && 'sinema'],
    fotoPenonton(entri),
    kotak(
      'teks',
      namaPenonton(entri.nama),
      kotak('gift', gambar('gambar-gift', gift?.img ?? '') ?? '🎁', ' ', teksGift),
      kotak(
        'aksi',
        tebal(aksi.label),
        ' ',
        el('span', 'langkah', teksTangga(aksi.sisi, entri.tangga || aksi.tangga)),
        pil && el('span', 'pil', pil),
      ),
    ),
    ikonAksi(km),
  );
}

/** The senders' cards, one after the other. With `tetap` the last one stays. */
export function buatSorot(slot: HTMLElement, tetap: boolean) {
  const antrean: EntriSorot[] = [];
  /** Runs while a card has its time. */
  let jadwal: ReturnType<typeof setTimeout> | undefined;

  function berikutnya() {
    clearTimeout(jadwal);
    jadwal = undefined;
    const entri = antrean.shift();
    slot.classList.toggle('sembunyi', !entri && !tetap);
    if (!entri) return;
    lukis(slot, kartuSorot(entri));
    putarUlang(slot, 'masuk');
    const lama = antrean.length > RAMAI ? LAMA_MS.ramai : AKSI_M[entri.km].kuasai ? LAMA_MS.kuasai : LAMA_MS.biasa;
    jadwal = setTimeout(berikutnya, lama);
  }

  function antre({ by, km, pecah: n, tangga, kuasai, gift }: Efek, sinema: boolean) {
    if (!km) return;
    const akhir = antrean.at(-1);
    if (akhir?.nama === by.name && akhir.km === km) {
      akhir.n += n;
      akhir.tangga += tangga;
      akhir.kuasai += kuasai;
    } else antrean.push({ nama: by.name, avatar: by.avatar, km, n, tangga, kuasai, gift, sinema });
    if (antrean.length > ANTREAN_MAKS) antrean.shift();
    if (jadwal === undefined) berikutnya();
  }

  /** Ends the card on screen as well, the last one too. */
  function kosongkan() {
    antrean.length = 0;
    berikutnya();
    slot.classList.add('sembunyi');
  }

  return { antre, kosongkan };
}
