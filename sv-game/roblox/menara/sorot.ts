import { antrekanGift } from '../../runtime/terbesar';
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
const LAMA_MS = { ramai: 1200, ramaiBesar: 2000, kuasai: 4000, biasa: 3250 };

interface EntriSorot extends Penonton, Pick<Efek, 'tangga' | 'kuasai' | 'gift'> {
  km: IdAksiMenara;
  n: number;
  /** It brings a camera moment by the streamer's rules. */
  sinema: boolean;
  /** When it came, ms. */
  sejak: number;
}

/** The gift brings a camera moment where the streamer has them. */
const besar = ({ km }: EntriSorot) => AKSI_M[km].sinema;
const nilai = ({ km, n, tangga }: EntriSorot) => tangga || n * AKSI_M[km].tangga;
/** A crowd's small gifts always wait long, and keep no big one from its turn. */
const tunggu = (entri: EntriSorot) => (besar(entri) ? (performance.now() - entri.sejak) / 1000 : 0);

function lamaKartu(entri: EntriSorot, ramai: boolean): number {
  if (ramai) return besar(entri) ? LAMA_MS.ramaiBesar : LAMA_MS.ramai;
  return AKSI_M[entri.km].kuasai ? LAMA_MS.kuasai : LAMA_MS.biasa;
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
    jadwal = setTimeout(berikutnya, lamaKartu(entri, antrean.length > RAMAI));
  }

  function antre({ by, km, pecah: n, tangga, kuasai, gift }: Efek, sinema: boolean) {
    if (!km) return;
    // Two fans who answer each other would fill the queue with their cards.
    const dicari = antrean.length > RAMAI ? antrean : antrean.slice(-1);
    const lama = dicari.find((satu) => satu.nama === by.name && satu.km === km);
    const baru = { nama: by.name, avatar: by.avatar, km, n, tangga, kuasai, gift, sinema, sejak: performance.now() };
    if (lama) {
      lama.n += n;
      lama.tangga += tangga;
      lama.kuasai += kuasai;
    } else if (besar(baru)) antrekanGift(antrean, baru, nilai, tunggu);
    else antrean.push(baru);
    if (antrean.length > ANTREAN_MAKS) {
      const terkecil = Math.min(...antrean.map(nilai));
      antrean.splice(
        antrean.findIndex((satu) => nilai(satu) === terkecil),
        1,
      );
    }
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
