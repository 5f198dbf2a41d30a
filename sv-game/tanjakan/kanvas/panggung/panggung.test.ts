/*
 * Feeds raw messages to the stage's handler and reads back its state, its current vote and podium,
 * and the sounds it asked for. Time passes only through `lewat`, which calls `perbarui` in small
 * steps; nothing is drawn, so each expiry seen here comes from updating alone. The last case needs
 * none of this and tests the store of sender pictures by itself.
 */
import { expect, it } from 'vitest';
import type { FaseRonde } from '../../tipe';
import { buatPesanPanggung, type OpsiPesanPanggung } from '.';
import { buatIngatanAvatar } from './ingatan-avatar';

/**
 * `S` comes back with the stage because the stage reads the same object: a case that sets `S.fase`
 * changes the phase under it. `opsi` is spread last, so a case can replace the view or add
 * `bolehDemo`.
 */
function buat(opsi: Partial<OpsiPesanPanggung> = {}) {
  const S = { fase: 'main' as FaseRonde, aturan: { jedaHasil: 6 } };
  const bunyi: string[] = [];
  const p = buatPesanPanggung({ S, tampilan: '2.5d', bunyi: (nama) => bunyi.push(nama), aturanGo() {}, ...opsi });
  function lewat(detik: number) {
    // Steps of a twentieth of a second: `lewat(3.1)` makes 62 calls.
    for (let i = 0; i < Math.round(detik * 20); i++) p.perbarui(0.05);
  }
  return { ...p, S, bunyi, lewat };
}

it('cleans what the service sends, however broken', () => {
  const { pesan, st } = buat();
  for (const rusak of [null, 'tn_go', [], { t: 'tn_pendukung', maju: 3 }, { t: 'tn_podium', podium: 'x' }])
    pesan(rusak);
  pesan({ t: 'tn_host', nama: `a\n${'b'.repeat(60)}` });
  // Eight identical entries after a null must come out as five, with the count "12" read as a
  // number and the unusable picture and coins replaced by '' and 0.
  pesan({ t: 'tn_pendukung', maju: { n: '12', top: [null, ...Array(8).fill({ nama: 'A', av: 5, koin: 'x' })] } });
  // The line break goes and the name is cut to 40 characters: one "a" and 39 of the 60 "b".
  expect(st.hostNama).toBe(`a${'b'.repeat(39)}`);
  expect(st.pendukung.maju).toEqual({ n: 12, top: Array(5).fill({ nama: 'A', av: '', koin: 0 }) });

  const podium = [4, 2, 9, 1].map((peringkat) => ({ peringkat, nama: `m${peringkat}`, tim: 'musuh' }));
  // Ranks arrive as 4, 2, 9, 1 and the nameless entry is dropped. The expected rows are sorted and
  // cut to three, and rank 9 is kept as sent, not renumbered.
  pesan({ t: 'tn_podium', maju: [{ peringkat: 2, nama: 'x' }], podium: [{ nama: 'y' }, ...podium] });
  const tempat = [st.podium?.maju, st.podium?.mundur].map((tim) => tim?.map((satu) => satu.peringkat + satu.nama));
  expect(tempat).toEqual([['2x'], ['1m4', '2m2', '3m9']]);
  expect(st.pendukung.maju.top).toEqual([]);

  // 'constructor' is a key that plain objects inherit, so a bare lookup in a table would find it;
  // it must count as no prize.
  pesan({ t: 'tn_go', fase: 'jalan', kata: {}, target: 0, sisa: 'x', maju: -3, km: { maju: 'constructor' } });
  expect(st.go).toMatchObject({ kata: 'go', target: 1, sisa: 0, maju: 0, km: { maju: '', mundur: '' } });
});

it('cues a vote once at each of its turns, and ends it though nothing draws it', () => {
  const { pesan, goKini, bunyi, lewat } = buat();
  const go = (id: number, fase: string) => pesan({ t: 'tn_go', id, fase, sisa: 30 });
  go(1, 'jalan');
  go(1, 'tidak');
  expect(goKini()).toBeNull();
  // Both phases are sent twice, yet the whole case expects one sound for each turn.
  for (const fase of ['hitung', 'hitung', 'jalan', 'jalan']) go(2, fase);
  lewat(4);
  expect(goKini()?.sisa).toBeCloseTo(26);
  go(2, 'menang');
  // A decided vote is still there after 3.1 s and gone after 3.3 s.
  lewat(3.1);
  expect(goKini()?.fase).toBe('menang');
  lewat(0.2);
  expect([goKini(), bunyi]).toEqual([null, ['tnGo', 'tnPeluit', 'tnJuara']]);
});

it('keeps a podium for the result phase only, though nothing draws it', () => {
  const { pesan, st, S, podiumKini, lewat } = buat();
  pesan({ t: 'tn_podium' });
  // The phase is still 'main', so a podium that waits this long for the result is dropped; the
  // next one waits 0.9 s and survives.
  lewat(1.1);
  expect(st.podium).toBeNull();
  pesan({ t: 'tn_podium' });
  lewat(0.9);
  expect(podiumKini()).toBeNull();
  S.fase = 'hasil';
  lewat(5);
  expect(podiumKini()).not.toBeNull();
  lewat(0.2);
  expect(st.podium).toBeNull();
});

it.each([
  ['2.5d', { maju: 55, mundur: 42 }, 4.5, 'menang'],
  ['2d', { maju: 15, mundur: 10 }, 25.5, 'habis'],
] as const)('runs the %s view’s demonstration to its end', (tampilan, suara, sisa, fase) => {
  let boleh = false;
  const { pesan, goKini, lewat } = buat({ tampilan, bolehDemo: () => boleh });
  pesan({ t: 'tn_cmd', do: 'go_mulai' });
  expect(goKini()).toBeNull();
  boleh = true;
  pesan({ t: 'tn_cmd', do: 'go_mulai' });
  lewat(1.5);
  // The prize is the tier that the settings name.
  expect(goKini()).toMatchObject({ fase: 'hitung', hitung: 2, km: { maju: 'trukTangki', mundur: 'soundHajatan' } });
  // `sisa` in the table is the time from here to the end: 4.5 s until the vote is won in one view,
  // 25.5 s until it runs out in the other.
  lewat(6.55);
  expect(goKini()).toMatchObject({ fase: 'jalan', ...suara });
  lewat(sisa);
  expect(goKini()?.fase).toBe(fase);
  lewat(3);
  expect(goKini()).toBeNull();
});

it('forgets the picture of the sender who was seen longest ago', () => {
  const { catat, ambil } = buatIngatanAvatar();
  for (let i = 0; i < 400; i++) catat(`n${i}`, `av${i}`);
  // Noting n0 again makes n1 the oldest. The empty picture for n2 changes nothing, so n400, the
  // 401st name, pushes out n1.
  catat('n0', 'baru');
  catat('n2', '');
  catat('n400', 'av400');
  expect(['n0', 'n1', 'n2', 'n400'].map(ambil)).toEqual(['baru', '', 'av2', 'av400']);
});
