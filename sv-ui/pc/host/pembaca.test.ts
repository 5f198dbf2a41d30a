/*
 * Feeds the reader one message through a faked EventSource and checks which of its events reach
 * the listener.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

afterEach(() => vi.unstubAllGlobals());

it('hands on what has just happened, and nothing that came while the page slept', async () => {
  bukaDuniaKontrol();
  const aliran: Partial<EventSource>[] = [];
  vi.stubGlobal('EventSource', function (this: Partial<EventSource>) {
    aliran.push(this);
  });
  const { ubahKeadaan } = await import('../../inti/toko');
  // Without a session id start returns before it opens a stream, and aliran would stay empty.
  ubahKeadaan({ session: { id: 's1' } });
  const { buatPembacaPengganti } = await import('./pembaca');
  const pembaca = buatPembacaPengganti();
  const diterima = vi.fn();
  pembaca.onEvents(diterima);
  await pembaca.start('budi');
  // Ages of 0 and 60,000 ms fall on either side of the reader's limit of 10,000 ms.
  const [baru, lama] = [0, 60_000].map((umur) => ({ t: 'gift', at: Date.now() - umur }));
  aliran[0].onmessage?.call({} as EventSource, { data: JSON.stringify([lama, baru]) } as MessageEvent);
  expect(diterima).toHaveBeenCalledWith([baru]);
});
