import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import { panggilApi } from '../../inti/api';
import { naikkanVersiData } from '../../inti/toko/muat-data';
import { muatUlangAkun } from './catatan-akun';

// The account's TikTok channels. Failures reach the caller as `GalatApi`.

export type JawabanChannel = Partial<Jawaban['channel']>;

const kirim = (aksi: string, body: unknown) =>
  panggilApi<'channel'>(`/v1/links/tiktok${aksi}`, { method: 'POST', body });

/** A change of the saved channels, after which the account and what screens have loaded are read anew. */
async function ubahChannel(aksi: string, body: unknown): Promise<JawabanChannel> {
  const jawaban = await kirim(aksi, body);
  await muatUlangAkun();
  naikkanVersiData();
  return jawaban;
}

export const tambahChannelTiktok = (handle: string, { skip = false } = {}): Promise<JawabanChannel> =>
  kirim('', { handle, ...(skip && { skip }) });

export const pilihChannelTiktok = (id: string): Promise<JawabanChannel> => ubahChannel('/pilih', { id });
export const hapusChannelTiktok = (id: string): Promise<JawabanChannel> => ubahChannel('/hapus', { id });
export const perbaruiChannelTiktok = (id: string, handle: string): Promise<JawabanChannel> =>
  ubahChannel('/perbarui', { id, handle });
