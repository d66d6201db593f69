#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "ui/TemplateValues.h"

class SoundClip;
class SoundSource;
class Widget;

// Fades each widget below its object, in real time, even while the game is paused.
// Nothing in the game uses it yet.
class PanelFade : public TemplateParts {
 protected:
  static constexpr float shownAlpha = 0.8F;
  virtual float AlphaAt(float part) const = 0;  // `part` runs from 0 to 1

 private:
  void Started() override;
  void Update() override;

  Value<float> duration{this, "duration", 1};  // seconds
  double start = 0;
  std::vector<Weak<Widget>> widgets;
};
// Nothing in the game uses it yet.
class FadePanel final : public PanelFade {
  float AlphaAt(float part) const override { return std::max(shownAlpha - part, 0.0F); }
};
// Nothing in the game uses it yet.
class FadePanelIn final : public PanelFade {
  float AlphaAt(float part) const override { return shownAlpha * part; }
};

// Plays a sound some time after its panel has opened. Nothing in the game uses it yet.
class PanelFanfare final : public TemplateParts {
  void Started() override;
  Routine Play();

  Value<std::string> fanfare{this, "fanfare", ""};  // "Sound/cheer"
  Value<float> delay{this, "delay", 0};
  Value<float> volumeScale{this, "volumeScale", 1};
};

// Plays several sounds, each after its own delay. Nothing in the game uses it yet.
class PlayFlourish final : public TemplateParts {
  void Started() override;
  Routine Play(Ref<SoundClip> clip, float delay);

  Value<std::string> flourishes{this, "flourishes", ""};  // "Sound/cheer Sound/applause"
  Value<NumberList> delays{this, "delays", {}};
};

// Redraws its panel in every frame, for changes that the panel doesn't notice.
// Nothing in the game uses it yet.
class UIPanelForceRedraw final : public Component {
  void LateUpdate() override;
};

// Hides the pixels of its picture whose alpha is below `cutoffValue`. The picture needs a shader that reads "_Cutoff":
// <texture shader="Cutout"/>. Nothing in the game uses it yet.
class UIAccessAlphaCutoff final : public TemplateParts {
 public:
  Value<float> cutoffValue{this, "cutoffValue", 0};

 private:
  void LateUpdate() override;
};
