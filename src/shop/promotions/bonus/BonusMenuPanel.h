#pragma once
#include <optional>

#include "core/commands/FlowGuard.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "ui/BasePanel.h"

class BonusMenuDetails;
class ClickListener;
class DynamicButton;
class EnterCodePanel;
class InboxEntry;
class PlayTween;
class ScratcherEntry;
class SpinnerEntry;
class Toggle;
class ViewAchievementsPanel;
class ViewDailyBonusPanel;
class ViewGoalsPanel;

// The column of sections, the bar of details, and below that the view of the active section.
class BonusMenuPanel final : public BasePanel {
 public:
  using Section = BonusMenuDeepLink::Section;

  BonusMenuPanel();

  // Used by the sections. A view is created from the template "InboxAndBonus/" + its class name, and fills the space
  // beside the column. The caller owns the view.
  Ref<InboxEntry> CreateInboxEntry();
  Ref<ViewGoalsPanel> CreateGoalsEntry();
  Ref<ViewAchievementsPanel> CreateAchievementsEntry();
  Ref<ViewDailyBonusPanel> CreateDailyBonusEntry();
  Ref<SpinnerEntry> CreateSpinnerEntry();
  Ref<ScratcherEntry> CreateScratcherEntry();
  Ref<EnterCodePanel> CreateEnterCodeEntry();
  void SetHeaderLabels();  // for the view that was created last
  void SetBlips();
  void ShowAchievementsButton();  // if the tutorial allows it
  bool isLeavingView = false;     // another section was chosen: the visible view must not start anything
  bool IsColumnLocked() const { return isLeavingView || HasBusyView(); }
  bool HasBusyView() const { return busyViews > 0; }
  // Locks the column and the header while it exists. A view holds one while it waits for a reply that must not be lost.
  class Busy final : public FlowGuard {
   public:
    explicit Busy(BonusMenuPanel* menu);
    Busy(const Busy&) = delete;
    ~Busy();

   private:
    const Weak<BonusMenuPanel> menu;
  };

  // Used by the menu
  void Init(Section startSection);
  void MarkSection(Section section);
  Ref<ClickListener> CreateClickListener() const;
  std::optional<Section> FindSectionOf(const GameObject* clicked) const;
  Routine FadeIn();
  Routine FadeOut();
  Routine FadeInEntry();
  Routine FadeOutEntry();
  void FadeInDayBonus();  // message and countdown of the daily XP bonus
  void FadeOutDayBonus();

  Part<DynamicButton> dailyRewardsButton, dailyXPButton;  // the tabs of the daily bonus
  Part<Toggle> helpToggle;
  Part<GameObject> fteDailyBonus;  // what the tutorial points at

 private:
  template <class View>
  Ref<View> CreateEntry(Section section, const std::string& name);
  void Destroyed() override;
  void ChangeBusyViews(int by);
  DynamicButton& ButtonOf(Section section) const;

  PartList<DynamicButton> sectionButtons;  // indexed by `Section`
  Part<PlayTween> entryLocator, playTween;
  Part<BonusMenuDetails> detailText;

  std::optional<Section> activeEntry;
  int busyViews = 0;
};

Ref<BonusMenuPanel> CreateInboxBonusPanel();
