#pragma once
#include <map>
#include <string>
#include <vector>

#include "core/terms/WearableSlot.h"

// What the operator of the viewer has chosen.
struct AvatarViewData {
  struct List {
    std::vector<std::string> options;
    std::size_t index = 0;

    std::string Chosen() const { return index < options.size() ? options[index] : ""; }
    void Choose(std::string_view option);  // the first one when it isn't among them
    void Replace(std::vector<std::string> others);
  };

  bool customConfigLoaded = false;
  List gender, hand{{"right", "left"}}, set;
  std::map<WearableSlot, List> wearables;

  // Reads the lists of the chosen gender, once. False while the configuration hasn't come.
  bool LoadOptions();
  std::string GetWearableConfig(WearableSlot slot) const;
  std::vector<std::string> GetSelectedItemList() const;  // in the order of the slots
  void ChooseSet(std::string_view id);                   // and what belongs to it, but for hair
};
