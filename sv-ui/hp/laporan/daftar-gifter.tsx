/*
 * Draws the supporters of one live as a numbered list, in the order the caller gives. Each row
 * joins the team that `timMvp` finds in the summary with a name that has passed through the
 * masking rules. The row type stays generic, so `children` gets the caller's full row for the
 * right side.
 */
import './daftar-gifter.css';
import type { ReactNode } from 'react';
import { pakaiKeadaan } from '../../inti/toko';
import { namaTimGame } from '../../kit/gambar-game';
import { NamaPenontonHp, PilTimHp } from '../../kit/hp';
import { type Gifter, timMvp } from './hitung';
import { namaDisembunyikanPapan, namaTampilPenonton } from './samaran';
import type { RingkasanSesi } from './teks';

export interface PropsDaftarGifter<T> {
  gifter: readonly T[];
  sm: RingkasanSesi;
  /** Game id. */
  gid: string;
  samar: boolean;
  words: readonly unknown[];
  /** What stands at the right. */
  children?: (gifter: T) => ReactNode;
}

/** A live's supporters in order, with the teams that are known from its rounds. */
export function DaftarGifter<T extends Pick<Gifter, 'kunci' | 'nama' | 'handle'>>(props: PropsDaftarGifter<T>) {
  const { gifter, sm, gid, samar, words, children } = props;
  const sembunyi = namaDisembunyikanPapan(
    pakaiKeadaan(({ look }) => look),
    gid,
  );
  const tim = timMvp(sm);
  const namaTim = namaTimGame(gid);
  return (
    <ol className="hp-daftar lap-gifter">
      {gifter.map((satu, i) => {
        // `kunci` must be formed as in `timMvp`: the id, else the trimmed name. Who has no entry
        // there, such as a viewer who was best for both teams, gets no pill.
        const milik = tim.get(satu.kunci);
        return (
          <li key={satu.kunci} className={i === 0 ? 'juara' : undefined}>
            <span className="lap-no angka">{i + 1}</span>
            <NamaPenontonHp {...namaTampilPenonton(satu, { samar, sembunyi, words })} />
            {milik && <PilTimHp tim={milik} nama={namaTim[milik]} />}
            {children?.(satu)}
          </li>
        );
      })}
    </ol>
  );
}
