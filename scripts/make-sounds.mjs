/**
 * Makes the speed game's sounds from sine waves: ticking, time's up and a win.
 *
 *   node scripts/make-sounds.mjs
 */
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { Mp3Encoder } from '@breezystack/lamejs';

const RATE = 32000;
const folder = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../App/res/sounds');

/** Adds a struck tone: partials as [multiple, strength, seconds until it has faded]. */
function strike(sound, at, pitch, strength, partials) {
  const start = Math.round(at * RATE);
  for (const [multiple, share, fade] of partials) {
    // After `fade` seconds exp(-5) is left, under 1% of the strength; the partial runs on to 1.6
    // times that, where exp(-8) is left, or to the sound's end.
    const length = Math.min(sound.length - start, Math.round(fade * 1.6 * RATE));
    for (let i = 0; i < length; i += 1) {
      const time = i / RATE;
      const attack = Math.min(1, time / 0.0015);
      // Falls to nothing over the last 10 ms (320 samples), so that a partial cut short by the
      // sound's end doesn't click.
      const tail = Math.min(1, (length - i) / (0.01 * RATE));
      // Added and not set, so that tones can ring into each other.
      sound[start + i] +=
        strength *
        share *
        attack *
        tail *
        Math.exp((-5 * time) / fade) *
        Math.sin(2 * Math.PI * pitch * multiple * time);
    }
  }
}

const WOOD = [
  [1, 1, 0.11],
  [2.71, 0.4, 0.04],
  [5.15, 0.16, 0.015],
];
const MARIMBA = [
  [1, 1, 0.75],
  [3.93, 0.3, 0.22],
  [9.2, 0.08, 0.07],
];
const BELL = [
  [1, 1, 1.1],
  [2, 0.35, 0.8],
  [3.01, 0.22, 0.5],
  [5.4, 0.1, 0.25],
];

const seconds = (length) => new Float64Array(Math.round(length * RATE));

/** As long as a round, two beats a second, high and low in turn. */
function makeTicking() {
  const sound = seconds(10);
  for (let beat = 0; beat < 20; beat += 1) {
    // Beat 3 falls at 1.5 seconds and, being odd, is the lower 880 Hz.
    strike(sound, beat / 2, beat % 2 ? 880 : 1180, 1, WOOD);
  }
  return sound;
}

/** Two soft steps down: over, but no scolding. */
function makeTimesUp() {
  const sound = seconds(1.5);
  strike(sound, 0, 440, 1, MARIMBA);
  strike(sound, 0.2, 349.23, 1, MARIMBA);
  strike(sound, 0.4, 261.63, 1.1, MARIMBA);
  return sound;
}

/** A quick rise to a bright chord. */
function makeWin() {
  const sound = seconds(2.2);
  [523.25, 659.26, 783.99].forEach((pitch, i) => strike(sound, i * 0.09, pitch, 0.7, BELL));
  // The same three notes an octave higher, 12 ms apart and each softer: 0.6, 0.48, 0.36.
  [1046.5, 1318.51, 1567.98].forEach((pitch, i) =>
    strike(sound, 0.28 + i * 0.012, pitch, 0.6 - i * 0.12, BELL),
  );
  return sound;
}

/** The strongest half second decides how loud a sound seems. */
function getLoudness(sound) {
  // Windows of 16000 samples move on by 4000, so a loud stretch isn't missed by falling between
  // two. A sound shorter than one window gives 0, by which toSamples would divide.
  const size = RATE / 2;
  let strongest = 0;
  for (let start = 0; start + size <= sound.length; start += size / 4) {
    let sum = 0;
    for (let i = start; i < start + size; i += 1) {
      sum += sound[i] ** 2;
    }
    strongest = Math.max(strongest, Math.sqrt(sum / size));
  }
  return strongest;
}

const LOUDNESS = 0.075;

function toSamples(sound) {
  // Scaling by loudness and not by peak makes the sounds seem equally loud, but a short, sharp one
  // may then pass full scale; the check below stops the script before it would be distorted.
  const gain = LOUDNESS / getLoudness(sound);
  const peak = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0) * gain;
  if (peak > 0.98) {
    throw new Error(`Too loud: ${peak.toFixed(2)}`);
  }
  return Int16Array.from(sound, (value) => Math.round(value * gain * 32767));
}

function toWav(samples) {
  const header = Buffer.alloc(44);
  header.write('RIFF', 0);
  // A RIFF size leaves out the first 8 bytes of the file: 36 are left of the header's 44, and the
  // samples follow.
  header.writeUInt32LE(36 + samples.byteLength, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  // Bytes per second: one channel with 2 bytes a sample.
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(samples.byteLength, 40);
  // Takes the whole buffer behind the samples, so they must not be a subarray of a longer one.
  return Buffer.concat([header, Buffer.from(samples.buffer)]);
}

function toMp3(samples) {
  const encoder = new Mp3Encoder(1, RATE, 48);
  const parts = [];
  // An MP3 frame holds 1152 samples at this rate; the last block may be shorter, and flush() gives
  // what the encoder still holds back.
  for (let i = 0; i < samples.length; i += 1152) {
    parts.push(Buffer.from(encoder.encodeBuffer(samples.subarray(i, i + 1152))));
  }
  parts.push(Buffer.from(encoder.flush()));
  return Buffer.concat(parts);
}

await mkdir(folder, { recursive: true });
await writeFile(path.join(folder, 'tick_tock.mp3'), toMp3(toSamples(makeTicking())));
await writeFile(path.join(folder, 'times_up.wav'), toWav(toSamples(makeTimesUp())));
await writeFile(path.join(folder, 'winning.wav'), toWav(toSamples(makeWin())));
