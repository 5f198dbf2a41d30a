/*
 * Shows the action page of the mode in force.
 */
import { HalamanAksiGameDuaKubu } from '../dua-kubu/aksi';
import { pakaiModeDuaKubu } from '../dua-kubu/mode';
import type { PropsGameRute } from '../rute/halaman';
import { HalamanAksiGameKualibelangaKlasik } from './aksi';

/**
 * The mode hook runs before the choice on every render, so the order of hooks stays the same when
 * the mode changes.
 */
export const HalamanAksiGameKualibelanga = (props: PropsGameRute) =>
  pakaiModeDuaKubu('kualibelanga').aktif ? (
    <HalamanAksiGameDuaKubu gameId="kualibelanga" {...props} />
  ) : (
    <HalamanAksiGameKualibelangaKlasik {...props} />
  );
