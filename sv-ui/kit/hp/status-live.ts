import { useEffect, useState } from 'react';
import { pakaiKeadaan } from '../../inti/toko';
import { asalSesi, bacaSesiPengendali, cekSesiJalan } from '../../sambungan/live/sesi-hp';
import { TEKS_HP } from '../../teks/teks-hp';

export interface StatusLiveHp {
  /** A live runs. */
  siaran: boolean;
  /** Where it was started, "" without one. */
  asal: string;
  /** It runs on the PC and this phone controls it. */
  pengendali: boolean;
}

export const pakaiStatusLiveHp = (): StatusLiveHp =>
  pakaiKeadaan((keadaan) => {
    const id = keadaan.session?.id;
    const asal = asalSesi(keadaan);
    return {
      siaran: cekSesiJalan(keadaan),
      asal,
      pengendali: Boolean(id) && asal !== 'hp' && id === bacaSesiPengendali(),
    };
  });

export interface TabTengahHp {
  href: string;
  label: string;
  nada: '' | 'live';
  ikon: string;
}

/** What the middle entry of both navigations offers. */
export function tabTengahHp({ siaran, asal, pengendali }: StatusLiveHp): TabTengahHp {
  if (!siaran) return { href: '#/hp/beranda/mulai', label: TEKS_HP.tabMulai, nada: '', ikon: 'mulai-live' };
  const live = { nada: 'live', ikon: 'mulai-live-aktif' } as const;
  if (asal === 'hp') return { ...live, href: '#/hp/live', label: TEKS_HP.tabKembaliLive };
  const href = '#/hp/beranda';
  if (pengendali) return { ...live, href, label: TEKS_HP.tabLiveRoblox };
  return { ...live, href, label: TEKS_HP.tabLivePc, ikon: 'pc' };
}

/** A flag that falls back after four seconds, and at once when the condition no longer holds. */
export function pakaiKonfirmasiSingkat(syarat: boolean): [siap: boolean, aturSiap: (siap: boolean) => void] {
  const [siap, aturSiap] = useState(false);
  useEffect(() => {
    if (!siap) return;
    if (!syarat) return aturSiap(false);
    const habis = setTimeout(() => aturSiap(false), 4000);
    return () => clearTimeout(habis);
  }, [siap, syarat]);
  return [siap && syarat, aturSiap];
}
