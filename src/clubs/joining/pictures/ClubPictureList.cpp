/*
 * Shows a club's possible pictures as a list of entries with one highlight. The selected URL is
 * kept as a string here, and Select makes each entry's highlight follow it. A click reaches the
 * lambda from Add, which selects first and raises onSelected second, so listeners already read the
 * new choice. Show starts the list over, while ShowUploaded adds to what is there.
 */
#include "clubs/joining/pictures/ClubPictureList.h"

#include "engine/draw/Texture.h"
#include "engine/ui/templates/Template.h"

Ref<CC_LogoEntry> ClubPictureList::Add() {
  const auto entry = Instantiate(entryPrefab, entries);
  entry->OnSelect.Add(this, [this](const std::string& logoUrl) {
    Select(logoUrl);
    onSelected.Raise();
  });
  entryList.push_back(entry);
  return entry;
}

void ClubPictureList::Show(const ClubPictures& library, Kind kind) {
  for (const auto& entry : entryList) entry->gameObject->DestroyNow();
  entryList.clear();
  const bool areBanners = kind == Kind::Banners;
  const auto names = library.find(areBanners ? "headerImages" : "logoImages");
  if (names != library.end()) {
    for (const std::string& name : names->second) Add()->Init(name, areBanners);
  }
  Select(entryList.empty() ? "" : entryList.front()->logoUrl);
}

void ClubPictureList::ShowUploaded(Texture* picture) {
  std::erase_if(entryList, [](const auto& entry) {
    if (entry->logoUrl != CC_LogoEntry::custom) return false;
    entry->gameObject->DestroyNow();
    return true;
  });
  const auto entry = Add();
  entry->Init(picture);
  entry->gameObject->SetSiblingIndex(0);  // at the top, in view
  // Goes through OnSelect, so unlike the preselection in Show this also raises onSelected.
  entry->SelectEntry();
}

void ClubPictureList::Select(const std::string& logoUrl) {
  selected = logoUrl;
  for (const auto& entry : entryList) {
    if (entry->logoUrl == logoUrl) {
      entry->SetSelected();
    } else if (entry->isSelected) {
      entry->Reset();
    }
  }
}

std::string ClubPictureList::SelectedName() const { return selected == CC_LogoEntry::custom ? "" : selected; }
