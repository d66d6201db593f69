#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/sponsors/SponsorPreferences.h"
#include "shop/gear/sponsors/SponsorshipEntry.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

// Lists all sponsors with their state. A second tab has the preferences for automatic activation.
class SponsorChoosePanel final : public BasePanel {
 public:
  Event<void()> OnTimerComplete;  // a sponsorship has ended, or the wait for the next one

  void Init(std::vector<SponsorDef> sponsors);
  void Refresh();
  void UpdateTab();
  Ref<ClickListener> CreateClicklistener() const;

  Part<Button> backButton{this, "backButton"}, sponsorButton{this, "sponsorButton"};  // the latter opens the wardrobe

  // Targets of the tutorial's pointer, in the first row
  SponsorshipEntry* FirstEntry() const;
  GameObject* FTEEntryReferenceObject() const;
  GameObject* FTEActivateReferenceObject() const;
  GameObject* FTEInfoReferenceObject() const;

 private:
  void ShowWaitAndLastSponsor();

  Part<SponsorshipEntry> sponsorEntryPrefab{this, "sponsorEntryPrefab"};
  Part<GameObject> sponsorGrid{this, "sponsorGrid"}, sponsorPage{this, "sponsorPage"};
  Part<GameObject> preferencePage{this, "preferencePage"}, nextAvailableSection{this, "nextAvailableSection"};
  Part<SponsorPreferences> preferences{this, "preferences"};
  Part<Toggle> prefToggle{this, "prefToggle"};
  Part<TimerLabel> nextAvailableTimer{this, "nextAvailableTimer"};
  Part<TextureWidget> sponsorLogo{this, "lastSponsorLogo"};
  std::vector<Ref<SponsorshipEntry>> allEntries;
};

Ref<SponsorChoosePanel> CreateSponsorChoosePanel();
