import './daftar-gifter.css';
import type { ReactNode } from 'react';
import type { Tim } from '../../../sv-game/shared/tim';
import { NamaPenontonHp, PilTimHp } from '../../kit/hp';
import { namaTimGame } from '../gambar-game';
import type { NamaTampil } from './samaran';

export interface PropsBarisGifter {
  no: number;
  nama: NamaTampil;
  /** The viewer's team, where a round's best says it. */
  tim?: Tim;
  gameId: string;
  /** At the right. */
  children?: ReactNode;
}

/** One place of a live's supporters; belongs in an ordered list. */
export const BarisGifter = ({ no, nama, tim, gameId, children }: PropsBarisGifter) => (
  <li className={no === 1 ? 'juara' : undefined}>
    <span className="lap-no angka">{no}</span>
    <NamaPenontonHp {...nama} />
    {tim && <PilTimHp tim={tim} nama={namaTimGame(gameId)[tim]} />}
    {children}
  </li>
);
