#pragma once
#include "events/coins/WeeklyRewardsHeaderEntry.h"

// The stars of a new player, who is called to collect what they bring. Takes the place of the weekly entry while the
// goals are those of the tutorial.
class FTERewardsHeaderEntry final : public WeeklyRewardsHeaderEntry {
 public:
  void Init(bool forGoalsScreen) override;
  void BringCallIn();  // once the header stands, which comes in now
  void UpdateCall();   // where it stands, when the server has told what waits

 private:
  void ShowCall();
  void StartFlipping();
  Routine FlipLabel();
  void SetCall(const char* key);

  Part<Label> ctaLabel{this, "ctaLabel", Optional};  // only in the header
  Part<PlayTween> ctaPlayTween{this, "ctaPlayTween", Optional};
  bool isToCollect = false;
  Ref<::Run> flipping;
  static constexpr int ctaTweenIn = 15, ctaTweenOut = -15, ctaTweenInColor = 20, ctaTweenOutColor = -20,
                       ctaTweenFlip = 30;
  static constexpr double ctaFlipTime = 10, ctaHalfFlip = 0.15;
};
