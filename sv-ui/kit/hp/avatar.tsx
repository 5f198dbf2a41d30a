/*
 * Draws the round letters that stand for people, the account owner and the viewers, and a viewer's
 * name with a note when it is masked.
 */
import type { ReactNode } from 'react';
import { Ikon } from '../../icons';
import { pakaiKeadaan } from '../../inti/toko';
import { ringkasAkun } from '../../sambungan/akun/ringkasan-akun';
import { TEKS_HP } from '../../teks/teks-hp';
import type { NadaHp } from './nada';

/** The signed-in account's letter. */
export function AvatarBesarHp({ ukuran = 56 }: { ukuran?: number }) {
  const inisial = pakaiKeadaan((keadaan) => (keadaan.me ? ringkasAkun(keadaan).initials : ''));
  // Takes only the first character, so without an account or initials the letter is "S".
  const [huruf] = inisial || 'SV';
  return (
    <span
      className="hp-avatar-besar"
      aria-hidden="true"
      style={{ width: ukuran, height: ukuran, fontSize: Math.round(0.4 * ukuran) }}
    >
      {huruf}
    </span>
  );
}

export interface PropsAvatarHurufHp {
  huruf: string;
  /** The viewer's name is masked. */
  disembunyikan?: boolean;
  nada?: NadaHp;
  ukuran?: number;
}

/**
 * Letter and icon scale with the circle: at 26 pixels the text is 11 and the icon 14.
 */
export const AvatarHurufHp = ({ huruf, disembunyikan = false, nada = 'redup', ukuran = 26 }: PropsAvatarHurufHp) => (
  <span
    className={`hp-avatar nada-${nada}`}
    aria-hidden="true"
    style={{ width: ukuran, height: ukuran, fontSize: Math.round(0.42 * ukuran) }}
  >
    {disembunyikan ? <Ikon name="sembunyikan" size={Math.round(0.55 * ukuran)} /> : huruf}
  </span>
);

/**
 * The name is shown as given even with `disembunyikan`, so the caller must pass one that is
 * already masked. `dir="auto"` lets names written from right to left run their own way.
 */
export const NamaPenontonHp = ({ nama, disembunyikan }: { nama: ReactNode; disembunyikan?: boolean }) => (
  <span className="hp-nama" dir="auto">
    <b>{nama}</b>
    {disembunyikan && (
      <>
        {' '}
        <small>{TEKS_HP.namaDisembunyikan}</small>
      </>
    )}
  </span>
);
