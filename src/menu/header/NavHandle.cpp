/*
 * Fills in the handle that describes the header; only SetSubheader also updates a header that
 * already exists.
 */
#include "menu/header/NavHandle.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "ui/look/ColorLogic.h"

void NavHandle::Init(const std::string& key, HeaderMode headerMode) {
  Init(key, headerMode, ColorLogic::DefaultHeader);
}
void NavHandle::Init(const std::string& key, HeaderMode headerMode, const Color& color) {
  // An empty key leaves headerLine unchanged.
  if (!key.empty()) headerLine = StringTable::GetExpandedString(key);
  mode = headerMode;
  swooshColor = color;
}
void NavHandle::SetSubheader(const std::string& key) {
  subheaderLine = StringTable::GetExpandedString(key);
  // shared_from_this requires that a shared_ptr already owns the handle.
  if (HeaderCommand* header = HeaderCommand::Instance()) header->UpdateHandle(shared_from_this());
}
void NavHandle::CreateButton(const std::string& name, Object* owner, std::function<void()> action) {
  showButton = true;
  buttonPrefab = name;
  // A second call replaces the earlier action instead of adding one.
  onHeaderButton.Clear();
  onHeaderButton.Add(owner, std::move(action));
}
