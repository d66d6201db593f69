/*
 * Declares the panel on which packs are opened. SponsorshipPackOpeningCommand keeps one panel for
 * all its packs: for each pack it calls Init or InitWithoutTier, runs RevealItems and then closes
 * the box. The cards, the revealed reputation and the choice of speed are therefore fields of the
 * panel, not of a pack. A single Choice drives both the button and the skip section, so the two
 * cannot be requested together.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/gear/packs/PackAward.h"
#include "ui/BasePanel.h"

class BaseCommand;
class ClickListener;
class PackCard;
class SoundSource;
class SponsorBoxController;

// Shows a box that the player opens with a tap, and then reveals its cards one by one.
class SponsorPackOpeningPanel : public BasePanel {
 public:
  void Init(const SponsorPackData& pack);
  void InitWithoutTier(const SponsorPackData& pack);

  Routine AnimateIn(Ref<BaseCommand> parentCommand);
  Routine OpenPack();
  // Takes the pack by value: a coroutine keeps such a parameter in its frame, while a reference
  // could dangle after the first suspension.
  Routine RevealItems(SponsorPackData pack);
  Routine ClosePack();
  void ClearEntries();
  void AccelerateAnimations();  // stays on for all later packs

  Ref<ClickListener> CreateClicklistener() const;
  void ShowButton() { Offer(Choice::Button); }
  // Once wantsAcceleratedAnimations is set, this does the same as HideButton, as there is nothing
  // left to skip.
  void ShowSkip() { Offer(wantsAcceleratedAnimations ? Choice::Nothing : Choice::Skip); }
  void HideButton() { Offer(Choice::Nothing); }

 protected:
  void SetBoxes(const std::string& title, std::vector<BoxData> shown);  // the lowest tier first
  // Takes the parts of an award separately, so a derived panel can reveal one that is not a whole
  // SponsorPackData, and at its own pace.
  Routine Reveal(std::vector<RewardItem> items, std::int32_t reputation, SponsorPackData::PackTier tier,
                 double pauseBetweenItems);

 private:
  static constexpr double inBetweenItemInterval = 0.5, openBoxDelay = 0.3, closeBoxDelay = 1.5, sponsorInterval = 1.5;
  static constexpr int panelOnStartGroup = 20, panelOffStartGroup = -20;
  enum class Choice { Nothing, Button, Skip };

  void Offer(Choice choice);
  Routine LoadTexturePack(Ref<BaseCommand> parentCommand);
  void MoveStage(float x, float scale);
  // Returns the concrete type, so the caller can use that card's own Init and routines, which a
  // Ref<PackCard> does not offer.
  template <class Card>
  Ref<Card> AddCard(const Ref<GameObject>& pattern);
  Routine RevealItem(RewardItem item);
  Routine RevealReputation(std::int32_t reputation, SponsorPackData::PackTier tier);
  Routine MakeRoom();
  Routine AllowScrolling();

  Part<GameObject> packOpeningPrefab{this, "packOpeningPrefab"};
  Part<GameObject> packOpeningRewardPrefab{this, "packOpeningRewardPrefab"};
  Part<Button> buttonGeneric{this, "buttonGeneric"}, skipSection{this, "skipSection"};
  Part<GameObject> tapArea{this, "tapArea"}, stage{this, "stage"};
  Part<Label> buttonLabel{this, "buttonLabel"}, titleLabel{this, "titleLabel"}, tierLabel{this, "tierLabel"};
  Part<ScrollView> itemScrollView{this, "itemScrollView"};
  Part<Widget> itemTable{this, "itemTable"}, tierLight{this, "tierLight"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<TextureWidget> boxTexture{this, "boxTexture"};

  std::vector<BoxData> boxData;
  Ref<SponsorBoxController> boxController;
  std::vector<Ref<PackCard>> cards;  // in the order in which they came
  // Weak, so the panel does not keep the source alive and must expect it to be gone.
  Weak<SoundSource> loopAudioSource;
  std::int32_t revealedReputation = 0;  // not yet part of the player's reputation
  int shownSponsors = 0;                // unlocked by `revealedReputation`
  bool wantsAcceleratedAnimations = false;
};

Ref<SponsorPackOpeningPanel> CreateSponsorPackOpeningPanel();
