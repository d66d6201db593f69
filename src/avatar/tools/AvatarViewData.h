#pragma once
#include <map>
#include <string>
#include <vector>

#include "core/terms/WearableSlot.h"

// The choices in the avatar viewer.
struct AvatarViewData {
  struct List {
    std::vector<std::string> options;
    std::size_t index = 0;

    std::string Chosen() const { return index < options.size() ? options[index] : ""; }
    void Choose(std::string_view option);  // the first one if there is no such option
    void Replace(std::vector<std::string> others);
  };

  bool customConfigLoaded = false;
  List gender, hand{{"right", "left"}}, set;
  std::map<WearableSlot, List> wearables;

  // Reads the options for the chosen gender, once. Returns false until the configuration is loaded.
  bool LoadOptions();
  std::string GetWearableConfig(WearableSlot slot) const;
  std::vector<std::string> GetSelectedItemList() const;  // in the order of the slots
  void ChooseSet(std::string_view id);                   // also its wearables, except hair
};
