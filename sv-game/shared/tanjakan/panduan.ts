import type { BarisPanduan } from '../aturan/event';
import { cleanPapan, putuskanGift } from '../aturan/papan-gift';
import { adalahRekam, ambilMilik } from '../bersih/saring';
import { DAFTAR_TIM } from '../tim';
import { kitEvent } from './aturan-event';
import { jenisUjiTanjakan, KENDARAAN_PER_TIM, KENDARAAN_TINGKAT } from './kendaraan';
import { meterPerKoinTanjakan, skalaArenaTanjakan, teksMeterTanjakan } from './meter';
import { bersihkanSetelanTanjakan, FORMAT_TANJAKAN, type SetelanTanjakan } from './setelan';
import {
  aksiTanjakanTampilan,
  bacaMeter,
  efekKoinTanjakan,
  fmtMeterTanjakan,
  KIND_KOIN_TANJAKAN,
  timDariAksiBaris,
} from './tampilan-aksi';

export { meterPerKoinTanjakan } from './tampilan-aksi';
export { bersihkanTantanganGo } from './tantangan-go';

/** One entry of the team panels' gift guide. */
export interface ItemPanduan extends BarisPanduan {
  /** The new version's vehicle of a board entry. */
  km?: string;
}

/** "−50 m mundur" is told as "−50 m"; a text that doesn't begin with metres stays whole. */
const kepala = (teks: string) => /^[+−-]?\d[\d.]*(?:,\d+)? m\b/.exec(teks)?.[0] ?? teks;

/** The effect of n runs: metres are multiplied, any other text gets a count. */
function kaliTeks(teks: string, n: number): string {
  if (n <= 1) return teks;
  const meter = /^([+−-])(\d[\d.]*(?:,\d+)?) m$/.exec(teks);
  return meter ? `${meter[1]}${fmtMeterTanjakan(bacaMeter(meter[2]) * n)} m` : `${teks} ×${n}`;
}

/** A gift's push follows its coins, whatever the rule's count; without them the kind's own metres are told. */
function ketAksi(kind: string, n: number, koin: number, skala: number): string {
  const teks = kepala(efekKoinTanjakan(kind, koin, skala));
  return koin > 0 && KIND_KOIN_TANJAKAN.has(kind) ? teks : kaliTeks(teks, n);
}

const barisBebas = ({ join, aturan }: SetelanTanjakan): ItemPanduan[] => kitEvent.panduan({ events: [], join, aturan });

/** A complete document of today's format needs no second cleaning. */
function sudahBersih(masuk: unknown): masuk is SetelanTanjakan {
  if (!adalahRekam(masuk) || masuk.format !== FORMAT_TANJAKAN || !Array.isArray(masuk.events)) return false;
  return adalahRekam(masuk.papan) && adalahRekam(masuk.aturan) && adalahRekam(masuk.join);
}

/** The guide of a settings document: which gift brings which action, and the free ways to take part. */
export function daftarPanduanGift(masuk: unknown): ItemPanduan[] {
  const setelan = sudahBersih(masuk) ? masuk : bersihkanSetelanTanjakan(masuk);
  const { aturan, events, join } = setelan;
  if (aturan.versi === 'poles') return daftarPanduanPoles(setelan);

  const skala = skalaArenaTanjakan(aturan);
  const nama = aksiTanjakanTampilan(aturan.tampilan);
  const hasil: ItemPanduan[] = [];
  /** The cells of the board for which a rule stands in the guide. */
  const terwakili = new Set<string>();
  for (const event of events) {
    const { id, on, pemicu, aksi } = event;
    const label = ambilMilik(nama, aksi.kind)?.label;
    if (!on || pemicu.jenis !== 'hadiah' || !label) continue;
    // The board decides whom a gift helps, and the streamer edits only the board.
    const { tim, tingkat } = putuskanGift(setelan.papan, pemicu, pemicu.koin);
    if (tim !== timDariAksiBaris(event)) continue;
    terwakili.add(`papan-${tim}-${tingkat}`);
    hasil.push({
      id,
      tim,
      kind: aksi.kind,
      nama: aksi.n > 1 ? `${label} ×${aksi.n}` : label,
      ket: ketAksi(aksi.kind, aksi.n, pemicu.koin, skala),
      img: pemicu.img.slice(0, 500),
      gift: pemicu.gift,
      ikon: '',
      koin: pemicu.koin,
    });
  }
  for (const { km: _km, ...sel } of barisPapanPanduan(setelan)) {
    if (terwakili.has(sel.id)) continue;
    const lebihMahal = hasil.findIndex(({ tim, koin }) => tim === sel.tim && koin > sel.koin);
    const item = { ...sel, nama: ambilMilik(nama, sel.kind)?.label ?? sel.nama };
    hasil.splice(lebihMahal < 0 ? hasil.length : lebihMahal, 0, item);
  }
  for (const baris of barisBebas(setelan)) {
    if (baris.ikon === 'follow' || baris.ikon === 'share') {
      baris.ket = ketAksi(baris.kind, 1, join.tangga[join[baris.ikon].tingkat], skala);
    }
    hasil.push(baris);
  }
  return hasil;
}

/** An entry for each gift on the board. */
function barisPapanPanduan(setelan: SetelanTanjakan): ItemPanduan[] {
  const { aturan } = setelan;
  const papan = cleanPapan(setelan.papan);
  return DAFTAR_TIM.flatMap((tim) =>
    papan.koin.flatMap((koin, i) => {
      const gift = papan.gift[tim][i][0];
      if (!gift) return [];
      const harga = Math.max(koin, gift.koin);
      const km = KENDARAAN_PER_TIM[tim][i];
      return {
        id: `papan-${tim}-${i + 1}`,
        tim,
        kind: jenisUjiTanjakan(koin, tim),
        km,
        nama: KENDARAAN_TINGKAT[km].label,
        ket: teksMeterTanjakan(aturan, tim, harga),
        img: gift.img.slice(0, 500),
        gift: gift.gift,
        ikon: '' as const,
        koin: harga,
      };
    }),
  );
}

/** The same guide for the new version, whose gifts stand on the board of ten tiers. */
function daftarPanduanPoles(setelan: SetelanTanjakan): ItemPanduan[] {
  const { aturan, join } = setelan;
  const papan = cleanPapan(setelan.papan);
  const hasil = barisPapanPanduan(setelan);
  const koinBebas = (cara: 'follow' | 'share') => {
    const meter = cara === 'follow' ? aturan.meterFollow : aturan.meterShare;
    return meter > 0 ? meter / Math.max(1e-6, meterPerKoinTanjakan(aturan)) : join.tangga[join[cara].tingkat];
  };
  for (const baris of barisBebas(setelan)) {
    const { ikon, tim } = baris;
    if (ikon === 'follow' || ikon === 'share') {
      const koin = koinBebas(ikon);
      baris.kind = jenisUjiTanjakan(koin, tim);
      baris.ket = teksMeterTanjakan(aturan, tim, koin);
    } else if (ikon !== 'like') baris.kind = jenisUjiTanjakan(papan.koin[ikon === 'donasi' ? 1 : 0], tim);
    hasil.push(baris);
  }
  return hasil;
}
