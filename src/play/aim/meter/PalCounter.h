#pragma once
#include "engine/draw/Color.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// Shows below the swing meter how many shots are left of the aid for the current shot.
class PalCounter final : public TemplateParts {
 public:
  enum class Pal { None, Putter, Shot };
  Pal Show(bool isPutt);  // returns the aid that is in use

 private:
  void ShowSponsor(bool isPutt);

  Part<GameObject> putterDoraVez{this, "putterDoraVez"};
  Part<Label> putterDoraVezHitsLabel{this, "putterDoraVezHitsLabel"};
  Part<GameObject> ruvizuDidSprite{this, "ruvizuDidSprite"}, doraVezSprite{this, "doraVezSprite"};
  Part<TextureWidget> ruvizuDidSponsorAd{this, "ruvizuDidSponsorAd"};
  Value<Color> palWarningColor{this, "palWarningColor", {}};
};
