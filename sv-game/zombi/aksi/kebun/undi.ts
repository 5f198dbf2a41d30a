/*
 * Draws random numbers, angles and list items, from Math.random unless the caller passes a
 * generator.
 */
import type { Acak } from '../../../shared/acak';

export const antara = (dari: number, sampai: number, acak: Acak = Math.random): number =>
  dari + (sampai - dari) * acak();

/** From -jauh to jauh. */
export const kurangLebih = (jauh: number, acak?: Acak): number => antara(-jauh, jauh, acak);

export const sudutAcak = (acak?: Acak): number => antara(0, 2 * Math.PI, acak);

/**
 * The list must not be empty, or the result is undefined.
 */
export const salahSatu = <T>(daftar: readonly T[], acak: Acak = Math.random): T =>
  daftar[Math.floor(acak() * daftar.length)];
