/*
 * Adds particles, sounds, animations and tweens to an object, as their template nodes describe
 * them. Sounds, animations and tweens are read with a reader of their own, and report their
 * unknown attributes themselves. Particles are read with the caller's reader, so the caller has to
 * do that for them. ParticleWidget is the link between particles and a panel: it draws the
 * ParticleSystem found on its own object, and asks for a new drawing while there is something to
 * show.
 */
#include "engine/ui/templates/TemplateEffects.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UiCanvas.h"
#include "engine/files/Resources.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/ParticleWidget.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/motion/Tweens.h"

void ParticleWidget::Draw(UiCanvas& canvas) {
  if (const auto* system = gameObject->Find<ParticleSystem>()) system->Draw(canvas);
}
void ParticleWidget::LateUpdate() {
  const auto* system = gameObject->Find<ParticleSystem>();
  const bool some = system && !system->Particles().empty();
  // One more change is needed after the last particle has gone, or the old drawing could stay.
  // `shown` is still true in that update, and false from the next one on, so an idle system causes
  // no redrawing.
  if (some || shown) MarkChanged();
  shown = some;
}

// One number gives a range with equal ends, two give its ends: "5" is 5 to 5, and "1 3" is 1 to 3.
// Of more numbers only the first and the last count.
static Range ReadRange(const std::vector<float>& numbers, const Range& missing) {
  return numbers.empty() ? missing : Range(numbers.front(), numbers.back());
}

void TemplateEffects::ReadParticles(Attributes& read, ParticleSystem& system) {
  system.playOnStart = read.Flag("plays", true);
  system.loops = read.Flag("repeat", true);
  system.duration = read.Number("time", 1);
  system.rate = read.Number("rate");
  system.burst = read.Count("burst");
  system.lifetime = ReadRange(read.Numbers("life"), 1);
  // Speed and size are lengths and follow the unit, while life and spin are plain numbers. The
  // ranges given here for missing attributes are used as they stand.
  system.speed = ReadRange(read.AllUnits("speed"), {100, 200});
  system.size = ReadRange(read.AllUnits("size"), 8);
  system.spin = ReadRange(read.Numbers("spin"), 0);
  system.spread = read.Number("spread", 180);
  system.radius = read.Units("radius");
  system.startColor = read.FindColor("color").value_or(colors::White);
  // If missing, the system keeps the color it has already, whereas a missing start color becomes
  // white.
  system.endColor = read.FindColor("endColor").value_or(system.endColor);
  system.endSize = read.Number("endSize", 1);
  // Without a picture the system keeps its material.
  if (!read.Has("picture")) return;
  system.material = New<Material>(system.onPanel ? "" : "Particles");
  const auto file = Resources::FindBytes(read.Text("picture"), Resources::Kind::Picture);
  Picture picture = file ? Picture::Decode(*file) : Picture();
  // A file that isn't there gives an empty picture, so it is reported in the same way as one that
  // decodes to nothing. The new material then stays without a texture.
  if (picture.IsEmpty()) return read.ReportUnreadable("picture", read.Text("picture"));
  system.material->SetTexture("_MainTex", New<Texture>(std::move(picture)));
}

Widget* TemplateEffects::AddParticles(Attributes& read, GameObject* object) {
  object->AddPrepared<ParticleSystem>([&](ParticleSystem& system) {
    // Must be set before ReadParticles, which chooses the material by it.
    system.onPanel = true;
    system.pull = Vector3(read.Pair("pull", {0, 0}), 0);
    ReadParticles(read, system);
  });
  return object->Add<ParticleWidget>();
}

void TemplateEffects::AddSound(const TemplateNode& node, GameObject* object) {
  Attributes read(node);
  object->AddPrepared<SoundSource>([&](SoundSource& source) {
    if (read.Has("clip")) source.SetClip(SoundClip::Load(read.Text("clip")));
    source.SetVolume(read.Number("volume", 1));
    source.SetLooping(read.Flag("repeat"));
    // Off unless written, unlike particles, which play by default.
    source.playOnStart = read.Flag("plays");
  });
  read.ReportUnknown();
}

// keys="0 10, 0.5 30": pairs of a time and a value.
static Curve ReadKeys(Attributes& read, float unit) {
  Curve curve;
  curve.smooth = read.Flag("smooth", true);
  const std::string text = read.Text("keys");
  // `at` is the start of a pair and `end` the comma after it, or the end of the text. In "0 10,
  // 0.5 30" the first pair is 0 to 4 and the second 5 to 12; then `at` is 13 and the loop ends.
  // With a unit of 2 the values become 20 and 60. A comma at the very end does no harm, and an
  // empty text gives a curve without keys.
  for (std::size_t at = 0; at < text.size();) {
    const std::size_t end = std::min(text.find(',', at), text.size());
    const auto words = SplitWords(std::string_view(text).substr(at, end - at));
    const auto time = words.size() == 2 ? ReadNumber(words[0]) : std::nullopt;
    const auto value = words.size() == 2 ? ReadNumber(words[1]) : std::nullopt;
    // Times must rise from key to key, and equal ones are refused. At the first bad pair the
    // reading stops, but the keys before it are kept: "0 10, 0 20" leaves one key.
    const bool inOrder = time && (curve.keys.empty() || *time > curve.keys.back().at);
    if (!inOrder || !value) {
      read.ReportUnreadable("keys", text);
      break;
    }
    curve.keys.push_back({*time, *value * unit});
    at = end + 1;
  }
  return curve;
}

void TemplateEffects::AddAnimation(const TemplateNode& node, GameObject* object) {
  Attributes read(node);
  // All <animation> elements of an object share one component, and each adds a clip to it.
  auto* animation = object->Find<Animation>();
  if (!animation) animation = object->Add<Animation>();
  const auto clip = New<TemplateClip>();
  clip->name = read.Text("name");
  clip->length = read.Number("time", 1);
  clip->repeat = read.Choice("repeat", TemplateClip::Repeat::Once,
                             {{"no", TemplateClip::Repeat::Once},
                              {"loop", TemplateClip::Repeat::Loop},
                              {"back", TemplateClip::Repeat::BackAndForth}});
  // If several clips of an object have `plays`, the last one read is the one that starts.
  if (read.Flag("plays")) {
    animation->playOnStart = true;
    animation->clip = clip;
  }
  for (const TemplateNode& child : node.children) {
    Attributes part(child);
    if (child.element == "track") {
      using enum TemplateClip::Value;
      const auto value = part.Choice("value", X,
                                     {{"x", X},
                                      {"y", Y},
                                      {"z", Z},
                                      {"pitch", TurnX},
                                      {"heading", TurnY},
                                      {"angle", TurnZ},
                                      {"width", ScaleX},
                                      {"height", ScaleY},
                                      {"scale", Scale},
                                      {"alpha", Alpha},
                                      {"active", Active}});
      // Only positions are lengths and follow the unit; angles, scales and alpha keep the factor
      // 1. With a unit of 2, a value of 30 becomes 60 for "x" but stays 30 for "angle". The
      // comparison relies on X, Y and Z coming first in the enum.
      clip->tracks.push_back({part.Text("of"), value, ReadKeys(part, value <= Z ? child.unit : 1)});
    } else if (child.element == "call") {
      // A call without `at` happens at the end of the clip. This works because the length has been
      // read above.
      clip->calls.push_back({part.Number("at", float(clip->length)), part.Text("message")});
    } else {
      ReportTemplateFault(child, "an <animation> holds no <" + child.element + ">");
      // Skips ReportUnknown, so that a wrong element gives one fault and not another for its
      // attributes.
      continue;
    }
    part.ReportUnknown();
  }
  animation->clips.push_back(clip);
  read.ReportUnknown();
}

static Ease ReadEase(Attributes& read) {
  return read.Choice("ease", Ease::CubicOut,
                     {{"linear", Ease::Linear},
                      {"in", Ease::CubicIn},
                      {"out", Ease::CubicOut},
                      {"inOut", Ease::CubicInOut},
                      {"back", Ease::BackOut},
                      {"bounce", Ease::BounceOut}});
}

// Makes a tween that is already switched off when it is handed back, so that it waits for code to
// start it. AddTween switches it on again if the template says `plays`.
template <class T, class Prepare>
static Tween* AddKind(GameObject* object, const Prepare& prepare) {
  return object->AddPrepared<T>([&](T& tween) {
    prepare(tween);
    tween.SetEnabled(false);
  });
}

// The kind decides which component is added and how `from` and `to` are read: as a number, a pair
// or a color. What all kinds have in common is set once after the chain.
void TemplateEffects::AddTween(const TemplateNode& node, GameObject* object) {
  Attributes read(node);
  const std::string kind = read.Text("kind");
  Tween* tween = nullptr;
  if (kind == "alpha") {
    tween = AddKind<TweenAlpha>(object, [&](TweenAlpha& alpha) {
      // A missing end is fully visible, so from="0" alone fades in and to="0" alone fades out.
      alpha.from = read.Number("from", 1);
      alpha.to = read.Number("to", 1);
    });
  } else if (kind == "move") {  // `from` and `to` count from the layout's position
    tween = AddKind<TweenPosition>(object, [&](TweenPosition& move) {
      move.relative = true;
      // A missing end is no offset, so from="0 40" alone moves the object from there into its
      // place.
      move.from = Vector3(read.Pair("from", {0, 0}), 0);
      move.to = Vector3(read.Pair("to", {0, 0}), 0);
    });
  } else if (kind == "scale") {
    tween = AddKind<TweenScale>(object, [&](TweenScale& scale) {
      scale.from = Vector3(read.Number("from", 1));
      scale.to = Vector3(read.Number("to", 1));
    });
  } else if (kind == "turn") {
    tween = AddKind<TweenRotation>(object, [&](TweenRotation& turn) {
      turn.from = {0, 0, read.Number("from")};
      turn.to = {0, 0, read.Number("to")};
    });
  } else if (kind == "color") {
    tween = AddKind<TweenColor>(object, [&](TweenColor& color) {
      color.from = read.FindColor("from").value_or(Color());
      color.to = read.FindColor("to").value_or(Color());
    });
  } else if (kind == "size") {
    tween = AddKind<TweenSize>(object, [&](TweenSize& size) {
      size.from = read.Pair("from", {0, 0});
      size.to = read.Pair("to", {0, 0});
    });
  } else {
    // Leaves before ReportUnknown, because the other attributes have not been read and would be
    // reported as well.
    return read.ReportUnreadable("kind", kind);
  }
  tween->group = read.Count("group");
  tween->duration = read.Number("time", 0.28f);
  tween->delay = read.Number("delay");
  tween->ease = ReadEase(read);
  tween->style =
      read.Choice("repeat", Tween::Style::Once,
                  {{"once", Tween::Style::Once}, {"loop", Tween::Style::Loop}, {"back", Tween::Style::PingPong}});
  if (read.Flag("plays")) {  // starts by itself
    // Applies the start value at once, or the object could be seen in its usual state before the
    // tween's first step, for example during the delay.
    tween->Sample(0, false);
    tween->SetEnabled(true);
  }
  read.ReportUnknown();
}
