#pragma once
#include "core/config/WWWFactoryConfig.h"
#include "engine/web/WebForm.h"
#include "net/transport/WWWWrapper.h"

// Makes every web transfer of the game: finds the address that stands in for the one asked for, and adds the
// credentials of protected hosts. With a body it is a POST.
namespace WWWFactory {
void Init(WWWFactoryConfig config);

Ref<WWWWrapper> Create(const std::string& url, std::optional<std::string> body = {}, WebHeaders headers = {});
Ref<WWWWrapper> Create(const std::string& url, const WebForm& form);

// Straight into a file, whose folder is made if need be. Only a reply with status 200 leaves one.
Ref<WebTransfer> Download(const std::string& url, const std::filesystem::path& file, long bufferSize);
}  // namespace WWWFactory
