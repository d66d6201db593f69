/*
 * Declares the panels that the entrance commands put on screen. Each `Part` or `PartList` is bound
 * by a name string, which has to match the panel's layout. Commands create a panel through its
 * free function, listen to its clicks, and tell buttons apart by the names of their objects, so
 * renaming an object changes the flow.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class RankingList;
struct GetCoinsLeaderboardResponse;

class VelMoraGameSelectPanel final : public BasePanel {
 public:
  // Call before the panel is used: it switches off the modes that can't be played and picks the
  // tip.
  void Init();
  Ref<ClickListener> CreateClickListener() const;
  void SetForFTE(bool isOn);  // nothing but the guide can be pressed
  void FadeButtonsOut();
  // Hiding takes effect when the closing tween ends, not at once.
  void ShowInfo(bool isShown);

 private:
  Part<Button> leaderboardBack{this, "leaderboardBack"}, infoBack{this, "infoBack"};
  Part<Button> closeInfoBack{this, "closeInfoBack"};
  PartList<Button> buttonModes{this, "buttonModes"};  // in the order of `VelmoraMode`
  Part<PlayTween> playTween{this, "playTween"}, infoTween{this, "infoTween"};
  Part<GameObject> infoPanel{this, "infoPanel"};
  Part<Label> tipLabel{this, "tipLabel"}, tipFreeLabel{this, "tipFreeLabel"};
};
Ref<VelMoraGameSelectPanel> CreateVelMoraSelectPanel();

class VelMoraRoomSelectPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonBack, buttonPrivateRoom, buttonOpenRoom); }
  void DisablePrivateRoom();

 private:
  Part<Button> buttonBack{this, "buttonBack"}, buttonPrivateRoom{this, "buttonPrivateRoom"};
  Part<Button> buttonOpenRoom{this, "buttonOpenRoom"};
  // `DisablePrivateRoom` shows this when it switches the button off.
  Part<GameObject> disabledParent{this, "disabledParent"};
};
Ref<VelMoraRoomSelectPanel> CreateVelMoraSelectRoomPanel();

class VelMoraSelectBayPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Button> buttonBack{this, "buttonBack"};
  // The order doesn't matter here, as the bay is read from the name of the pressed button.
  PartList<Button> buttonModes{this, "buttonModes"};
};
Ref<VelMoraSelectBayPanel> CreateVelMoraSelectBayPanel();

class FTEVelMoraPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(continueButton); }
  bool NextStep();  // false: there are no more

 private:
  void Started() override;
  Part<Button> continueButton{this, "continueButton"};
  PartList<GameObject> objectSteps{this, "objectSteps"};
  Part<PlayTween> tween{this, "tween"};
  Part<Label> coinEntryFeeLabel{this, "coinEntryFeeLabel"}, tapToContinueStep1{this, "tapToContinueStep1"};
  // One past the step on screen. It starts at 1 because step 0 is the one shown while the guide
  // waits for its first press.
  std::size_t currentIndex = 1;
};
Ref<FTEVelMoraPanel> CreateFTEVelMoraPanel();

class VelMoraLeaderboardPanel final : public BasePanel {
 public:
  VelMoraLeaderboardPanel();
  ~VelMoraLeaderboardPanel() override;

  void Init(const GetCoinsLeaderboardResponse& week);

 private:
  Routine CountDown();
  Part<RankingList> ranking{this, "ranking"};
  Part<Label> leagueLabel{this, "leagueLabel"}, timerLabel{this, "timerLabel"};
};
Ref<VelMoraLeaderboardPanel> CreateVelmoraLeaderboardPanel();
