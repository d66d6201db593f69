#pragma once
#include "core/config/WWWFactoryConfig.h"
#include "engine/web/WebForm.h"
#include "net/transport/WWWWrapper.h"

// Creates the game's web transfers: applies address rewrites, and adds the credentials of protected hosts. A transfer
// with a body is a POST.
namespace WWWFactory {
void Init(WWWFactoryConfig config);

Ref<WWWWrapper> Create(const std::string& url, std::optional<std::string> body = {}, WebHeaders headers = {});
Ref<WWWWrapper> Create(const std::string& url, const WebForm& form);

// Downloads into a file, whose folder is created if needed. Only a reply with status 200 leaves a file.
Ref<WebTransfer> Download(const std::string& url, const std::filesystem::path& file, long bufferSize);
}  // namespace WWWFactory
