/*
 * Drives the save handler through a real HTTP server on a free local port, for the requests it
 * refuses and for the one it stores. The handler writes to `media` inside a fresh temporary
 * folder, and the refusal cases list that whole folder before and after, so a file that landed one
 * level above `media` would show. The server has to listen before `kirim` is called, because the
 * port is read at each request.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { denganSimpan } from './simpan';

const akar = mkdtempSync(join(tmpdir(), 'sorvani-media-'));
const server = createServer(denganSimpan((_, res) => void res.writeHead(404).end(), join(akar, 'media')));

const kirim = (jalur: string, opsi: RequestInit = {}) =>
  fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}/__simpan/${encodeURIComponent(jalur)}`, {
    method: 'POST',
    body: 'isi',
    ...opsi,
  });

beforeAll(() => new Promise<void>((siap) => server.listen(0, '127.0.0.1', siap)));
afterAll(() => {
  server.close();
  rmSync(akar, { recursive: true });
});

it.each<[string, RequestInit, number]>([
  ['../luar.webp', {}, 400],
  ['a/../../luar.webp', {}, 400],
  ['a\\..\\..\\luar.webp', {}, 400],
  [join(akar, 'luar.webp'), {}, 400],
  ['kosong.webm', { body: '' }, 400],
  ['a.webp', { method: 'PUT' }, 405],
  ['a.webp', { headers: { origin: 'https://situs.lain' } }, 403],
  ['a.webp', { headers: { 'x-forwarded-for': '203.0.113.9' } }, 403],
])('refuses %s with %j', async (jalur, opsi, status) => {
  const sebelum = readdirSync(akar, { recursive: true });
  expect((await kirim(jalur, opsi)).status).toBe(status);
  expect(readdirSync(akar, { recursive: true })).toEqual(sebelum);
});

it('stores a file in its folder, and tells when it cannot', async () => {
  expect(await (await kirim('tangga/duel.webp')).json()).toEqual({ file: 'tangga/duel.webp', bytes: 3 });
  expect(readFileSync(join(akar, 'media/tangga/duel.webp'), 'utf8')).toBe('isi');
  // Relies on the request above: `duel.webp` is a file by now, so no folder of that name can be
  // made, and the handler answers 500.
  expect((await kirim('tangga/duel.webp/x.webp')).status).toBe(500);
});
