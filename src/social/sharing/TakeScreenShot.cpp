#include "social/sharing/TakeScreenShot.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/draw/Graphics.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Waits.h"
#include "net/errors/ErrorDialogCommand.h"

namespace JexUtilities {
Routine TakeScreenShot(std::string fileName) {
  co_await EndOfFrame();
  const auto png = Graphics::Now().Read().EncodePng(Picture::Alpha::Drop);
  const bool isBareName = fileName.find_first_of("/\\") == fileName.npos;
  if (isBareName && UserFiles::Write(fileName, {reinterpret_cast<const char*>(png.data()), png.size()})) co_return;
  co_await Call(ErrorDialogCommand::Create(nullptr, StringTable::GetString("error.header.uploadImage"),
                                           StringTable::GetString("error.text.uploadImageNoSpace"),
                                           ZuzuStrings::panelCloseButtonText()));
}

}  // namespace JexUtilities
