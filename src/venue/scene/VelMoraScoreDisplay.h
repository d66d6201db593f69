#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class GameCamera;

// The points that rise where a ball has hit a target. With a bonus, the number then changes to the multiplied score.
class VelMoraScoreDisplay final : public TemplateParts {
 public:
  static Ref<VelMoraScoreDisplay> Create(GameObject* parent);

  void DisplayScore(int score, int multiplier, const std::string& hexColor);
  void ResetDisplay();

 private:
  void Created() override;
  void Destroyed() override;
  bool UpdateView(GameCamera* camera);
  Routine DoubleScore(std::string points);

  Part<GameObject> scoreAnimation{this, "scoreAnimation"}, bonusAnimation{this, "bonusAnimation"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<Label> scoreLabel{this, "scoreLabel"}, scoreBonusLabel{this, "scoreBonusLabel"};
  Part<Label> scoreBonusFXLabel{this, "scoreBonusFXLabel"};
  Value<float> nearScale{this, "nearScale", 1}, farScale{this, "farScale", 1};
  Value<float> nearDistance{this, "nearDistance", 0}, farDistance{this, "farDistance", 1000};
  Ref<::Run> doubling;
};
