#pragma once
#include <string>

// Where files lie on the media server.
namespace MediaProvider {
std::string AddNoCacheQueryParam(const std::string& url);  // asks for the file itself, not a copy on the way
}
