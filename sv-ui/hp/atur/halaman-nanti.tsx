import type { ComponentType } from 'react';
import { KosongHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { nanti } from '../bersama/nanti';

/** The games' settings pages: `halaman.tsx` exports them by name. A page that is not there yet says so. */
const BERKAS = import.meta.glob<Record<string, ComponentType<never>>>('./halaman.tsx');

const BelumAda = () => <KosongHp pose="menunggu" judul={TEKS_HP.fiturSegera} />;

const halaman = new Map<string, ComponentType<never>>();

/** A settings page by name, downloaded when it first shows; the same component each time. */
export function halamanAtur<Props extends object = { game: string }>(nama: string): ComponentType<Props> {
  let isi = halaman.get(nama) as ComponentType<Props> | undefined;
  if (!isi) {
    isi = nanti<Props>(async () => {
      const modul = await BERKAS['./halaman.tsx']?.();
      return (modul?.[nama] as ComponentType<Props> | undefined) ?? BelumAda;
    });
    halaman.set(nama, isi as ComponentType<never>);
  }
  return isi;
}
