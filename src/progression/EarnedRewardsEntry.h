/*
 * Declares the entry that displays a single reward, with its parts bound by name to the objects of
 * a template. Init chooses the icon and text; the two animations are separate calls, so the owner
 * decides when they play.
 */
#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"

struct ItemInboxMessageAttachment;

// One reward: what it is, and how much of it.
class EarnedRewardsEntry final : public TemplateParts {
 public:
  Part<Label> prizeDescription{this, "prizeDescription"};
  Part<TweenAlpha> tweenAlpha{this, "tweenAlpha"};

  void Init(const ItemInboxMessageAttachment& reward);
  void PlayAlphaTween() { tweenAlpha->PlayForward(); }
  void PlayStarBurst();

 private:
  void Show(const Ref<GameObject>& icon, const char* key, const std::string& quantity);

  // At most one of these six icons is active after Init. A new icon must also join the list that
  // Init hides.
  Part<GameObject> coinIcon{this, "coinIcon"};
  Part<GameObject> creditIcon{this, "creditIcon"};
  Part<GameObject> xpIcon{this, "xpIcon"};
  Part<GameObject> ccPassIcon{this, "ccPassIcon"};
  Part<GameObject> dynamicTextureIcon{this, "dynamicTextureIcon"};
  Part<GameObject> dynamicPackIcon{this, "dynamicPackIcon"};
  // Optional, unlike the other parts, so check it before use.
  Part<ParticleSystem> starBurst{this, "starBurst", Optional};
};
