#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct ItemInboxMessageAttachment;

// The prizes for a rank on a club leaderboard: credits, super passes, land for courses.
class ClubPrizesEntry final : public TemplateParts {
 public:
  using Texts = std::vector<std::string>;  // one for each kind of prize; empty if not won

  static Texts TextsOf(const std::vector<ItemInboxMessageAttachment>& rewards);
  void Show(const Texts& texts);

 private:
  PartList<GameObject> prizeParents{this, "prizeParents"};
  PartList<Label> prizeLabels{this, "prizeLabels"};
};
