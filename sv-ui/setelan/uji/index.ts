// Test gifts of the games that refuse them during a live: the calls and their panel.

export * from './panel';
export * from './panggil';
