/*
 * Turns a round's result into the plain message for the service. Nothing of the input is taken on
 * trust: a missing or odd field becomes 0, null, an empty text or an empty list, so the message
 * has the same shape for a fresh result and a restored one.
 */
import { potongTeks } from '../../../runtime/keadaan/jepit';
import { bulatkan, daftarRekam, keRekam, type Rekam, saringInt, saringReal } from '../../../shared/bersih/saring';
import { perTim } from '../../../shared/tim';
import { sisiSah } from '../inti';

const BESAR = Number.MAX_SAFE_INTEGER;
const NAMA_MAKS = 40;
const FOTO_MAKS = 600;

const cacah = (nilai: unknown) => saringInt(nilai, 0, BESAR, 0);
/**
 * Rounded to one decimal. The || 0 also turns a negative zero into a plain 0.
 */
const meter = (nilai: unknown, min: number) => bulatkan(saringReal(nilai, min, BESAR, 0), 1) || 0;
const orang = ({ nama, koin }: Rekam) => ({ nama: potongTeks(nama, NAMA_MAKS), koin: cacah(koin) });
/**
 * A photo that isn't an https address becomes an empty text, and a long one is cut.
 */
const fotoDari = ({ foto }: Rekam) =>
  typeof foto === 'string' && foto.startsWith('https://') ? foto.slice(0, FOTO_MAKS) : '';

/** A round's result as the service gets it. Every field is cleaned, since a result may come out of a snapshot. */
export function buatPesanHasilDuaKubu(hasil: unknown) {
  // Podium rows without a valid team are dropped before the cut to three, so they take no one's
  // place.
  const { ronde, menang, seri, gap, win, dorong, podium, podiumTim, pendukung } = keRekam(hasil);
  return {
    t: 'tn_hasil',
    cara: 'duakubu' as const,
    ronde: cacah(ronde),
    menang: sisiSah(menang) ? menang : null,
    seri: Boolean(seri),
    gap: meter(gap, -BESAR),
    win: perTim((tim) => cacah(keRekam(win)[tim])),
    dorong: perTim((tim) => meter(keRekam(dorong)[tim], 0)),
    podium: daftarRekam(podium)
      .flatMap((baris) => (sisiSah(baris.tim) ? [{ ...orang(baris), tim: baris.tim, foto: fotoDari(baris) }] : []))
      .slice(0, 3),
    podiumTim: perTim((tim) =>
      daftarRekam(keRekam(podiumTim)[tim])
        .slice(0, 3)
        .map((baris) => ({ ...orang(baris), ...(fotoDari(baris) && { av: fotoDari(baris) }) })),
    ),
    pendukung: perTim((tim) => cacah(keRekam(pendukung)[tim])),
  };
}
