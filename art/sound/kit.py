"""The small kit: making, shaping, measuring and writing sound. Arrays are (samples, 2) floats."""
import os, subprocess, tempfile, zlib
import numpy as np
from scipy.io import wavfile
from scipy.signal import fftconvolve, lfilter, butter, sosfilt

SR = 44100
HERE = os.path.dirname(os.path.abspath(__file__))
OUT = os.path.normpath(os.path.join(HERE, '../../assets/sound'))
rng = np.random.default_rng(1)


def seed(name):
    """Every sound has its own dice: rendering one alone gives the same sound as rendering all."""
    global rng
    rng = np.random.default_rng(zlib.crc32(name.encode()))


def rnd(a, b, count=None):
    return rng.uniform(a, b, count)


def db(x):
    return 10 ** (x / 20)


# ---------------------------------------------------------------- curves and envelopes

def curve(points, dur):
    """A number, or breakpoints [(second, value), ...] joined on a logarithmic scale."""
    n = int(dur * SR)
    if np.isscalar(points):
        return np.full(n, float(points))
    s, v = zip(*points)
    return np.exp(np.interp(np.arange(n) / SR, s, np.log(np.maximum(v, 1e-5))))


def hit(dur, tau, attack=.001):
    """Struck: quick rise, exponential fall."""
    t = np.arange(int(dur * SR)) / SR
    return ease(np.minimum(t / attack, 1) * np.exp(-t / tau))


def ease(x, part=.3):
    """The last part of a sound goes down to nothing, so that nothing is cut off with a click."""
    n = max(1, int(len(x) * part))
    x[-n:] *= np.cos(np.linspace(0, np.pi / 2, n)) ** 2
    return x


def grow(x, dur, start=-12):
    """Begins softer by so many dB and reaches its own level after dur."""
    ramp = db(np.interp(np.arange(len(x)) / SR, [0, dur], [start, 0]))
    return x * (ramp[:, None] if x.ndim == 2 else ramp)


def swell(dur, peak=.5, power=1.5):
    """Blown or drawn: rises to its peak (as a part of the length) and falls back to nothing."""
    x = np.linspace(0, 1, int(dur * SR))
    y = np.where(x < peak, np.sin(np.pi / 2 * x / peak), np.cos(np.pi / 2 * (x - peak) / (1 - peak)))
    return np.maximum(y, 0) ** power


# ---------------------------------------------------------------- sources (mono)

def tone(freq, dur, harmonics=(1,), vibrato=0, rate=6):
    f = curve(freq, dur)
    t = np.arange(len(f)) / SR
    phase = 2 * np.pi * np.cumsum(f * (1 + vibrato * np.sin(2 * np.pi * rate * t))) / SR
    return sum(a * np.sin(phase * (k + 1)) for k, a in enumerate(harmonics) if a)


def noise(dur, centre, width=.7):
    """Noise round a moving centre frequency; width in octaves."""
    size, hop = 512, 128
    n = int(dur * SR)
    raw = rng.standard_normal(n + 2 * size)
    window = np.hanning(size + 1)[:-1]
    freqs = np.maximum(np.fft.rfftfreq(size, 1 / SR), 20)
    c, w = curve(centre, dur), curve(width, dur)
    out = np.zeros(len(raw))
    for i in range(0, n + size, hop):
        k = min(i, n - 1)
        shape = np.exp(-.5 * (np.log2(freqs / c[k]) / w[k]) ** 2)
        out[i:i + size] += np.fft.irfft(np.fft.rfft(raw[i:i + size] * window) * shape) * window
    out = out[size // 2:size // 2 + n]
    return out / (np.sqrt(np.mean(out ** 2)) + 1e-9) * .3


# partials, how long the lowest rings (s), how much faster the high ones die, how much of the knock is noise
MATERIALS = {
    'wood':   ((1, 2.57, 4.3, 6.1),                .045, 1.1, .25),
    'hollow': ((1, 1.55, 2.6, 3.4),                .070, 1.0, .20),
    'stone':  ((1, 1.71, 2.43, 3.37, 4.6),         .028, .7, .55),
    'iron':   ((1, 1.006, 1.47, 2.09, 2.56, 3.9, 5.3), .280, .9, .15),
    'anvil':  ((1, 1.004, 2.76, 2.78, 5.4, 8.1),   .300, .9, .12),
    'tin':    ((1, 1.34, 2.21, 3.05, 4.4, 6.2),    .060, .6, .25),
    'coin':   ((1, 1.013, 1.56, 1.58, 2.35, 3.1),  .090, .3, .05),
    'glass':  ((1, 1.003, 2.32, 4.25, 6.6),        .240, .9, .06),
    'skin':   ((1, 1.59, 2.14, 2.65),              .070, .9, .15),
    'tine':   ((1, 6.27, 17.5),                    .300, 1.3, .05),
}


def strike(material, freq, dur=None, ring=1., hard=.5, bend=0, wobble=0, rate=7):
    """Something is hit. hard 0..1 is the mallet, bend drops the pitch, wobble shakes it."""
    ratios, tau, damp, knock = MATERIALS[material]
    tau *= ring
    dur = dur or min(6 * tau + .05, 2.5)
    t = np.arange(int(dur * SR)) / SR
    drift = 1 + bend * np.exp(-t / .03) + wobble * np.sin(2 * np.pi * rate * t) * np.exp(-t / (2 * tau))
    phase = 2 * np.pi * np.cumsum(freq * drift) / SR
    out = np.zeros(len(t))
    for k, r in enumerate(ratios):
        r *= 1 + rnd(-.004, .004) * (k > 0)
        if freq * r < 18000:
            out += np.sin(phase * r + rnd(0, 1) * k) * np.exp(-t / (tau * r ** -damp)) * r ** (-1.7 * (1 - hard)) \
                * (.3 if k and ratios[k] / ratios[k - 1] < 1.03 else 1)          # the twin of a partial only shimmers
    out *= np.minimum(t / .0008, 1)
    tap = noise(.05, min(freq * 4, 7000), 1.2) * hit(.05, .006)
    m = min(len(tap), len(out))
    out[:m] += tap[:m] * knock * 6 * (.4 + hard)
    return ease(out) * .4


def bubble(freq, tau=.05, rise=.9):
    """One bubble: a damped note that climbs as it nears the surface."""
    dur = tau * 6
    t = np.arange(int(dur * SR)) / SR
    f = freq * (1 + rise * (t / dur) * 1.6)
    return np.sin(2 * np.pi * np.cumsum(f) / SR) * np.minimum(t / .003, 1) * hit(dur, tau) * .5


def boing(freq, dur=.5, depth=.35, rate=14):
    """A spring or a bent pole: the note shakes fast at first, then settles."""
    t = np.arange(int(dur * SR)) / SR
    f = freq * (1 + depth * np.exp(-t / (dur * .4)) * np.sin(2 * np.pi * rate * t))
    phase = 2 * np.pi * np.cumsum(f) / SR
    return (np.sin(phase) + .35 * np.sin(2 * phase) + .15 * np.sin(3 * phase)) * hit(dur, dur * .3, .004) * .4


def squeak(freq, dur=.12):
    """Rubber, a door hinge, a toy: a rich, thin tone."""
    return tone(freq, dur, (1, .5, .33, .2, .12), .03, 35) * swell(dur, .3, 1) * .25


def crumbs(dur, count, material, low, high, gain=(.2, 1), hard=.6, early=1.5, ring=.5):
    """Many small things falling: early > 1 puts most of them at the start."""
    out = np.zeros(int((dur + .3) * SR))
    for _ in range(count):
        s = strike(material, np.exp(rnd(np.log(low), np.log(high))), ring=ring * rnd(.6, 1.2), hard=hard) * rnd(*gain)
        i = int(dur * rnd(0, 1) ** early * SR)
        s = s[:len(out) - i]
        out[i:i + len(s)] += s
    return out

def swish(dur=.18, start=700, end=2600, width=.7, peak=.65):
    """Something flies past."""
    return noise(dur, [(0, start), (dur * peak, end), (dur, end * .75)], width) * swell(dur, peak)


def rustle(dur, count, centre=3500, length=.03):
    """Leaves or paper: many small rubs."""
    out = np.zeros(int((dur + length) * SR) + 1)
    for _ in range(count):
        s = noise(length * rnd(.6, 1), centre * rnd(.6, 1.5), .8)
        s *= np.hanning(len(s)) * rnd(.3, 1)
        i = int(rnd(0, dur) * SR)
        out[i:i + len(s)] += s
    return out * 1.5


def creak(freq, dur, body=900):
    """A hinge that sticks and slips: a buzz seen through a wooden door."""
    f = curve(freq, dur)
    f = f * (1 + .06 * low(rng.standard_normal(len(f)), 25) * 20)
    phase = 2 * np.pi * np.cumsum(f) / SR
    mid = np.mean(f)
    out = sum(np.exp(-.5 * (np.log2(k * mid / body) / .55) ** 2) * np.sin(k * phase) for k in range(1, 24))
    return out * swell(dur, .4, .8) * .12


# ---------------------------------------------------------------- mixing

def stereo(x, pan=0):
    """pan -1 left .. 1 right."""
    x = np.asarray(x, float)
    if x.ndim == 2:
        return x
    a = (pan + 1) * np.pi / 4
    return np.stack([x * np.cos(a), x * np.sin(a)], 1) * np.sqrt(2)


def mix(*layers):
    """Layers (second, sound, gain in dB[, pan]) on top of each other."""
    ready = [(int(l[0] * SR), stereo(l[1], l[3] if len(l) > 3 else 0) * db(l[2])) for l in layers]
    out = np.zeros((max(i + len(s) for i, s in ready), 2))
    for i, s in ready:
        out[i:i + len(s)] += s
    return out


def room_response(seconds, bright=4500):
    """A made-up wooden room: a few early walls, then a soft tail that darkens."""
    dice = np.random.default_rng(7)
    n = int(seconds * 1.3 * SR)
    t = np.arange(n) / SR
    tail = dice.standard_normal((n, 2)) * np.exp(-6.9 * t / seconds)[:, None] * np.minimum(t / .02, 1)[:, None]
    dark = sosfilt(butter(1, bright / 3, fs=SR, output='sos'), tail, axis=0)
    fresh = sosfilt(butter(1, bright, fs=SR, output='sos'), tail, axis=0)
    blend = np.exp(-t / (seconds * .25))[:, None]
    out = fresh * blend + dark * (1 - blend) * 1.4
    out = sosfilt(butter(1, 180, 'high', fs=SR, output='sos'), out, axis=0)
    out /= np.sqrt(np.sum(out ** 2, axis=0))
    for k in range(6):
        out[int(dice.uniform(.007, .035) * SR), k % 2] += .22 * (-1) ** (k // 2)
    return out


def room(x, seconds=.5, wet=-12, bright=5000):
    x = stereo(x)
    ir = room_response(seconds, bright)
    echo = np.stack([fftconvolve(x[:, c], ir[:, c]) for c in (0, 1)], 1)
    echo[:len(x)] += x / db(wet)
    return echo * db(wet)


def low(x, freq, order=1):
    return sosfilt(butter(order, freq, fs=SR, output='sos'), x, axis=0)


def high(x, freq, order=1):
    return sosfilt(butter(order, freq, 'high', fs=SR, output='sos'), x, axis=0)


# ---------------------------------------------------------------- measuring

def weigh(x):
    """The two ear filters of ITU-R BS.1770 at 44.1 kHz."""
    def shelf(f0, gain, q):
        k, vh = np.tan(np.pi * f0 / SR), 10 ** (gain / 20)
        vb = vh ** .4996667741545416
        a0 = 1 + k / q + k * k
        return [(vh + vb * k / q + k * k) / a0, 2 * (k * k - vh) / a0, (vh - vb * k / q + k * k) / a0], \
               [1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0]
    b, a = shelf(1681.974450955533, 3.999843853973347, .7071752369554196)
    x = lfilter(b, a, x, axis=0)
    k, q = np.tan(np.pi * 38.13547087602444 / SR), .5003270373238773
    a0 = 1 + k / q + k * k
    return lfilter([1, -2, 1], [1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0], x, axis=0)


def loudness(x, short=False):
    """LUFS: short = the loudest 400 ms (effects), else the gated mean of the whole (music)."""
    x = stereo(x)
    if short:
        x = np.pad(x, ((int(.4 * SR), int(.4 * SR)), (0, 0)))
    size, hop = int(.4 * SR), int(.1 * SR) if not short else int(.02 * SR)
    power = np.concatenate([[0], np.cumsum(np.sum(weigh(x) ** 2, axis=1))])
    starts = np.arange(0, len(x) - size, hop)
    blocks = (power[starts + size] - power[starts]) / size
    if short:
        return -.691 + 10 * np.log10(blocks.max() + 1e-12)
    blocks = blocks[blocks > 10 ** -6.93]
    if not len(blocks):
        return -99.
    blocks = blocks[blocks > blocks.mean() / 10]
    return -.691 + 10 * np.log10(blocks.mean())


def peak(x):
    """Highest level in dB, also between the samples (four times oversampled at the loud places)."""
    x = stereo(x)
    top = np.abs(x).max()
    near = np.unique(np.where(np.abs(x) > top * .8)[0] // 512)
    for k in near[:400]:
        part = x[max(0, k * 512 - 256):k * 512 + 768]
        spec = np.fft.rfft(part * np.hanning(len(part))[:, None] ** .1, axis=0)
        top = max(top, np.abs(np.fft.irfft(spec, len(part) * 4, axis=0)).max() * 4)
    return 20 * np.log10(top + 1e-9)


# ---------------------------------------------------------------- finishing and files

def finish(x, target, longest=9, ceiling=-2.5):
    """Trim, no clicks at the ends, not too long, the wanted loudness, peaks rounded off below the ceiling."""
    x = stereo(x)
    x = high(x, 45)
    level = np.abs(x).max(axis=1)
    loud = np.where(level > level.max() * db(-46))[0]
    x = x[max(0, loud[0] - 20):loud[-1] + 1]
    a, b = min(40, len(x) // 8), min(int(.03 * SR), len(x) // 4)
    if len(x) > longest * SR:
        x, b = x[:int(longest * SR)], int(.4 * longest * SR)
    x[:a] *= np.sin(np.linspace(0, np.pi / 2, a))[:, None] ** 2
    x[-b:] *= np.cos(np.linspace(0, np.pi / 2, b))[:, None] ** 2
    x = np.pad(x, ((110, 220), (0, 0)))                          # room for the codec to begin and end in silence
    for _ in range(3):
        x = limit(x * db(target - loudness(x, True)), ceiling)
    return x


def limit(x, ceiling=-2.5):
    """Turns down round the peaks (looking ahead 3 ms), the rest stays untouched. Works in a circle."""
    top = db(ceiling)
    need = np.minimum(1, top / np.maximum(np.abs(x).max(axis=1), 1e-9))
    if need.min() >= 1:
        return x
    from scipy.ndimage import minimum_filter1d, uniform_filter1d
    w = int(.006 * SR)
    gain = uniform_filter1d(minimum_filter1d(need, w, mode='wrap'), w, mode='wrap')
    return x * np.minimum(gain, 1)[:, None]


def write(path, x, quality=4):
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with tempfile.NamedTemporaryFile(suffix='.wav') as f:
        wavfile.write(f.name, SR, x.astype(np.float32))
        subprocess.run(['oggenc', '-Q', '-s', '1', '-q', str(quality), '-o', path, f.name], check=True, capture_output=True)


def read(path):
    raw = subprocess.run(['ffmpeg', '-v', 'error', '-i', path, '-f', 'f32le', '-ac', '2', '-ar', str(SR), '-'],
                         check=True, capture_output=True).stdout
    return np.frombuffer(raw, np.float32).reshape(-1, 2).astype(float)
