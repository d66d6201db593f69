#pragma once
#include "shop/gear/packs/PackAward.h"
#include "ui/BasePanel.h"

class BaseCommand;
class ClickListener;

class SponsorPackOpeningPanel : public BasePanel {
 public:
  void Init(const SponsorPackData& pack);
  void InitWithoutTier(const SponsorPackData& pack);
  Routine AnimateIn(Ref<BaseCommand> parentCommand);
  Routine OpenPack();
  Routine RevealItems(SponsorPackData pack);
  Routine ClosePack();
  void ShowButton();
  void HideButton();
  void ShowSkip();
  Ref<ClickListener> CreateClicklistener() const;
  void AccelerateAnimations();
  void ClearEntries();
};

Ref<SponsorPackOpeningPanel> CreateSponsorPackOpeningPanel();
