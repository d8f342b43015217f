/**
 * Generates the invitation ringtone. Phone speakers are small and stores are loud, so both notes and
 * their overtones lie in the range where such a speaker is loudest and the ear most sensitive.
 */
import { writeFileSync } from 'node:fs';

const sampleRate = 16_000;
const seconds = 1.2;
const notes = [1046.5, 1568];
const noteSeconds = 0.09;
/** The rest of the loop is silence, so that it sounds like a ring and not an alarm. */
const toneSeconds = 0.72;

const samples = new Uint8Array(sampleRate * seconds).fill(128);
for (let at = 0; at < sampleRate * toneSeconds; at++) {
  const time = at / sampleRate;
  const note = Math.floor(time / noteSeconds);
  const inNote = (time % noteSeconds) / noteSeconds;
  const phase = 2 * Math.PI * notes[note % notes.length] * time;
  const tone = Math.sin(phase) + 0.5 * Math.sin(2 * phase) + 0.33 * Math.sin(3 * phase);
  // Fade each note in and out, or the speaker clicks.
  const envelope = Math.min(1, inNote * 12, (1 - inNote) * 12);
  samples[at] = 128 + Math.round(127 * Math.tanh(1.6 * tone) * envelope);
}

const header = Buffer.alloc(44);
header.write('RIFF', 0);
header.writeUInt32LE(36 + samples.length, 4);
header.write('WAVEfmt ', 8);
header.writeUInt32LE(16, 16);
header.writeUInt16LE(1, 20);
header.writeUInt16LE(1, 22);
header.writeUInt32LE(sampleRate, 24);
header.writeUInt32LE(sampleRate, 28);
header.writeUInt16LE(1, 32);
header.writeUInt16LE(8, 34);
header.write('data', 36);
header.writeUInt32LE(samples.length, 40);

const file = new URL('../resources/sounds/invitation.wav', import.meta.url);
writeFileSync(file, Buffer.concat([header, samples]));
