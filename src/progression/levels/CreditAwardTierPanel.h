#pragma once
#include "core/terms/Tier.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CreditAward;

// One tier of the list.
class CreditAwardTierEntry final : public TemplateParts {
 public:
  Part<GameObject> tierFooterSprite{this, "tierFooterSprite"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<GameObject> markerSlot{this, "markerSlot"};
};

// All tiers from the highest down, with the player's average beside their own and the credits beside the next.
// Nothing in the game uses it yet.
class CreditAwardTierPanel final : public BasePanel {
 public:
  void Init(const CreditAward* award);  // null: shows only the tiers
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }

 private:
  void CreateTierEntries();
  Routine CenterOn(Ref<GameObject> entry);

  Part<CreditAwardTierEntry> rowTemplate{this, "rowTemplate"};
  Part<CenterOnChild> tierGrid{this, "tierGrid"};
  Part<GameObject> averageParent{this, "averageParent"};
  Part<Label> averageLabel{this, "averageLabel"};
  Part<GameObject> earnsParent{this, "earnsParent"};
  Part<Label> earnsLabel{this, "earnsLabel"};
  Part<ProgressBar> highlightProgressBar{this, "highlightProgressBar"};
  Part<Button> closeButton{this, "closeButton"};
  std::map<Tier, Ref<CreditAwardTierEntry>> tiers;  // only allowed tiers
};

Ref<CreditAwardTierPanel> CreateCreditAwardTierPanel();
