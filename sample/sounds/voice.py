"""The commentator. Festival analyses the text, and hts_engine speaks it with Festival's voice, but livelier."""
import subprocess

import numpy as np
from scipy import ndimage

from tones import Sound, soften

RATE = 32000
VOICE = "/usr/share/festival/voices/us/cmu_us_slt_arctic_hts/hts/cmu_us_slt_arctic_hts.htsvoice"

# src/play/shot/flight/Commentary.cpp decides when most lines are played. No line may claim more than its rule checks: a
# drive on the fairway needn't be in the middle, and a putt left long may have run past. `HoleInOne1` is played halfway
# through the flight, and `PerfectDriverHit` a second after the stroke, wherever the ball will end.
LINES = {
    "ApproachOnGreen1": "Safely on the green.",
    "ApproachOnGreen2": "That finds the green.",
    "ApproachOnGreenIn51": "Look at that, right beside the flag.",
    "BrilliantShot1": "From the rough. That is brilliant.",
    "ChipTo11": "Oh, that nearly went in.",
    "DriveInBunker1": "That one's in the sand.",
    "DriveInWater1": "And that's gone into the water.",
    "FairwayDrive1": "Safe and sound.",
    "FairwayDrive2": "On the fairway, very nice.",
    "FromSandIn21": "Out of the sand, and very close.",
    "FromSandIn31": "Great shot out of the sand.",
    "HoleInOne1": "Now, this looks really good.",
    "LeavePuttShort1": "Still some work to do.",
    "OutOfBoundDrive1": "I'm afraid that's out of bounds.",
    "PerfectDrive1": "Now that is a big drive.",
    "PerfectDrive2": "It just kept on going.",
    "PerfectDriverHit1": "Oh, that sounded good.",
    "PerfectDriverHit2": "Beautiful swing.",
    "PitchTo11": "Perfect. That leaves next to nothing.",
    "PuttIn101": "Very nicely done.",
    "PuttIn102": "That was never missing.",
    "PuttIn251": "And it drops. Well played.",
    "PuttIn501": "All that way, and it's in.",
    "PuttInOver501": "From over there? Unbelievable!",
    "PuttMiss21": "Such a shame.",
}


def read(text):
    """A label for each phone: which it is, its neighbours, the stress, and its place in word and sentence. The simple
    tree pauses wherever the text has a comma or a full stop; the voice's own rule leaves some out."""
    script = f"""
        (voice_cmu_us_slt_arctic_hts)
        (Parameter.set 'Phrase_Method 'cart_tree)
        (set! phrase_cart_tree simple_phrase_cart_tree)
        (Parameter.set 'Synth_Method 'None)
        (format t "%s" (hts_dump_feats_string (utt.synth (Utterance Text "{text}")) hts_feats_list))"""
    return subprocess.run(["festival", "--pipe"], input=script.encode(), stdout=subprocess.PIPE, check=True).stdout


def speak(text):
    # How much the pitch varies. With the usual 1, it hardly moves; from 3 on, it also jumps at many a consonant.
    lively = ["-jf", "2"]
    command = ["hts_engine", "-m", VOICE, *lively, "-or", "/dev/stdout", "/dev/stdin"]
    speech = subprocess.run(command, input=read(text), stdout=subprocess.PIPE, check=True).stdout
    return np.frombuffer(speech, "<i2") / 32768


def loudness(samples, seconds):
    return np.sqrt(ndimage.uniform_filter1d(samples ** 2, int(seconds * RATE), mode="constant"))


def trim(samples):
    heard = np.flatnonzero(loudness(samples, 0.01) > 0.01 * np.abs(samples).max())
    return samples[heard[0]:heard[-1]]


def even(samples):
    """Holds back peaks, which are higher in some lines than in others, so that all are equally loud once saved."""
    limit = 3 * loudness(samples, 0.4).max()
    window = RATE // 200  # about as long as a wave of the voice, which becomes quieter as a whole and keeps its shape
    peaks = ndimage.maximum_filter1d(np.maximum(np.abs(samples), limit), 2 * window)
    return samples * limit / ndimage.uniform_filter1d(peaks, window)


def say(text):
    return soften(even(trim(speak(text))), into=0.005, rate=RATE)


SOUNDS = {f"Audio/Game/VoiceOver/{name}": Sound(lambda text=text: say(text), 0.53, RATE, quality=3)
          for name, text in LINES.items()}
