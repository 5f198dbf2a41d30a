/*
 * Draws what a screen shows in place of content, while it loads or when there is nothing to list.
 */
import type { ReactNode } from 'react';
import { Maskot, type PoseMaskot } from '../../icons';
import { TEKS_HP } from '../../teks/teks-hp';

export const MemuatHp = ({ teks = TEKS_HP.memuat }: { teks?: ReactNode }) => (
  <div className="hp-memuat" role="status">
    <Maskot pose="menunggu" size={72} alt="" segera />
    <p>{teks}</p>
  </div>
);

export interface PropsKosongHp {
  pose?: PoseMaskot;
  judul: ReactNode;
  isi?: ReactNode;
  children?: ReactNode;
  /** Picture address, in place of the mascot. */
  gambar?: string;
}

/**
 * With `gambar` the pose has no effect. The picture has an empty `alt`, so `judul` must say what
 * is missing.
 */
export const KosongHp = ({ pose = 'tidur', judul, isi, children, gambar }: PropsKosongHp) => (
  <div className="hp-kosong">
    {gambar ? <img src={gambar} width={176} height={176} alt="" decoding="async" /> : <Maskot pose={pose} size={104} />}
    <b>{judul}</b>
    {isi ? <p>{isi}</p> : null}
    {children}
  </div>
);
