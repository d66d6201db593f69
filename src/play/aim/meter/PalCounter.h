#pragma once
#include "engine/draw/Color.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

// Under the swing meter: how many shots are left of the aid that helps with this one.
class PalCounter final : public TemplateParts {
 public:
  enum class Pal { None, Putter, Shot };
  Pal Show(bool isPutt);  // answers the one that counts

 private:
  void ShowSponsor(bool isPutt);

  Part<GameObject> putterDoraVez{this, "putterDoraVez"};
  Part<Label> putterDoraVezHitsLabel{this, "putterDoraVezHitsLabel"};
  Part<GameObject> ruvizuDidSprite{this, "ruvizuDidSprite"}, doraVezSprite{this, "doraVezSprite"};
  Part<TextureWidget> ruvizuDidSponsorAd{this, "ruvizuDidSponsorAd"};
  Value<Color> palWarningColor{this, "palWarningColor", {}};
};
