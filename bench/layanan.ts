/*
 * Runs the service in this process, connects one control client and one game client, and feeds
 * gifts straight into the live. Each gift is timed until its message reaches either client, and
 * order checkers go through the received messages in batches. Medians and the number of misplaced
 * messages become the figures.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { jalankanLayanan } from '../layanan';
import { buatKlien, type SoketUji } from '../uji/klien';
import { median, palingBanyak } from './ukuran';

const PER_DETIK = 500;
/**
 * With the rate above, this makes 2,000 gifts.
 */
const DETIK = 4;

/** Counts the messages that come before an earlier one. */
function buatPemeriksaUrutan(t: string, nomor: string) {
  let terakhir = 0;
  let salah = 0;
  return {
    periksa({ pesan }: SoketUji) {
      for (const satu of pesan) {
        if (satu.t !== t) continue;
        // A repeated number counts as wrong too. After 1, 3, 2, 4 the count is 1, because the 2
        // becomes the new mark and 4 exceeds it.
        if (Number(satu[nomor]) <= terakhir) salah++;
        terakhir = Number(satu[nomor]);
      }
      // Empties the socket's own array in place, so no message is checked twice; the last number
      // carries over to the next batch.
      pesan.length = 0;
    },
    // A getter, so that reading it after the run gives the final count.
    get salah() {
      return salah;
    },
  };
}

/** The way of an event through the service, from the simulator to the control app and the game page. */
export async function ukur() {
  const data = mkdtempSync(join(tmpdir(), 'sorvani-bench-'));
  const layanan = await jalankanLayanan({ port: 0, data, diam: true });
  const klien = await buatKlien(layanan.asal);
  const { tiket } = await klien.mulaiLive();
  const [kontrol, game] = [klien.kontrol(), klien.game(tiket)];
  // Both clients must be ready before the first gift, or the early delays would include their
  // start.
  await game.tunggu((p) => p.t === 'tn_set');
  await kontrol.tunggu((p) => p.t === 'jendela_game');

  const tunda: Record<'ev' | 'tn_aksi', number[]> = { ev: [], tn_aksi: [] };
  const urutan = { ev: buatPemeriksaUrutan('ev', 'seq'), tn_aksi: buatPemeriksaUrutan('tn_aksi', 'wseq') };
  function periksaUrutan() {
    urutan.ev.periksa(kontrol);
    urutan.tn_aksi.periksa(game);
  }
  const mulai = performance.now();
  for (let i = 0; i < PER_DETIK * DETIK; i++) {
    // Times are counted from the start, 2 ms apart, so a late gift does not push back those after
    // it.
    const jadwal = mulai + (i * 1000) / PER_DETIK;
    // Yielding through setImmediate lets the service and the sockets work in between; a plain busy
    // loop would block them.
    while (performance.now() < jadwal) await new Promise((lanjut) => setImmediate(lanjut));
    const msgId = `b${i}`;
    const user = { id: msgId, name: msgId };
    const dikirim = performance.now();
    const catat = (t: 'ev' | 'tn_aksi') => () => tunda[t].push(performance.now() - dikirim);
    // Both waits are set up before the gift goes in and are not awaited, so sending keeps its pace
    // while answers are outstanding.
    kontrol.tunggu((p) => p.t === 'ev' && p.seq === i + 1, 10_000).then(catat('ev'));
    game.tunggu((p) => p.t === 'tn_aksi' && p.by === msgId, 10_000).then(catat('tn_aksi'));
    layanan.layanan.live.masuk(layanan.layanan.live.semua()[0].akun, [
      { t: 'gift', user, gift: 'Rose', giftId: 5655, repeat: 1, end: true, msgId },
    ]);
    // Old messages would make the search for the next one slower and slower.
    if (i % 50 === 49) {
      await new Promise((lanjut) => setTimeout(lanjut, 1));
      periksaUrutan();
    }
  }
  // Gives the last messages time to arrive before the final check and the medians.
  await new Promise((lanjut) => setTimeout(lanjut, 200));
  periksaUrutan();
  for (const ws of [kontrol, game]) ws.tutup();
  await layanan.tutup();
  return [
    palingBanyak(`Event to control app, ${PER_DETIK}/s, median`, median(tunda.ev), 5, 'ms'),
    palingBanyak(`Gift to game page, ${PER_DETIK}/s, median`, median(tunda.tn_aksi), 5, 'ms'),
    palingBanyak('The same: messages out of order', urutan.ev.salah + urutan.tn_aksi.salah, 0, ''),
  ];
}
