/*
 * Answers requests for files from a folder and, where no file exists, from what the courses
 * generate. Answer strips the leading slashes, refuses paths outside the served part, then reads
 * the file, packs an XML file or asks the courses. AddCacheHeaders is a separate step for the
 * finished reply, because its tag is a hash of the body.
 */
#include "Media.h"

#include <fstream>
#include <map>

#include "engine/data/PackedXml.h"

namespace localserver {

namespace {

std::string TypeOf(const std::filesystem::path& file) {
  static const std::map<std::string, std::string> types = {
      {".xml", "text/xml; charset=utf-8"},   {".png", "image/png"},         {".jpg", "image/jpeg"},
      {".txt", "text/plain; charset=utf-8"}, {".json", "application/json"}, {".ogg", "audio/ogg"},
      {".html", "text/html; charset=utf-8"}, {".css", "text/css"}};
  const auto found = types.find(file.extension().string());
  return found == types.end() ? "application/octet-stream" : found->second;
}

bool IsServed(const std::filesystem::path& path) {
  if (path.empty() || *path.begin() == "server") return false;  // accounts and other files that only the server reads
  for (const auto& step : path) {
    if (step == ".." || step == "." || step == "/") return false;
  }
  return true;
}

}  // namespace

Media::Media(std::filesystem::path folder, Courses& courses) : folder(std::move(folder)), courses(courses) {}

void Media::AddCacheHeaders(const Request& request, Reply& reply) {
  const Fields query = ParseForm(request.query);
  // Only complete replies are tagged, so a 404 is never cached through these headers.
  if (reply.status != 200 || Has(query, "noCache")) return;
  const std::string tag = '"' + Md5Text(reply.body) + '"';
  reply.headers.emplace_back("Cache-Control", Has(query, "version") ? "max-age=31536000, immutable" : "no-cache");
  reply.headers.emplace_back("ETag", tag);
  if (request.Header("if-none-match") != tag) return;
  // The headers added above stay on the 304 reply; only the body goes.
  reply.status = 304;
  reply.body.clear();
}

Reply Media::Answer(const std::string& path) const {
  // Without this, "/media/a.png" would count as absolute and replace the folder in the join below.
  // A path of slashes alone becomes empty and gives 404.
  const std::filesystem::path relative = path.substr(std::min(path.find_first_not_of('/'), path.size()));
  const auto file = folder / relative;
  if (!IsServed(relative)) return StatusReply(404, "no file " + path);
  if (!std::filesystem::is_regular_file(file)) {
    if (path.ends_with(".xml.bin")) {  // the packed form of the XML file
      // "/a/b.xml.bin" asks again for "/a/b.xml", so generated XML can be packed too.
      Reply reply = Answer(path.substr(0, path.size() - 4));
      if (reply.status == 200) reply = {.body = PackXml(reply.body), .type = TypeOf(file)};
      return reply;
    }
    const auto made = courses.MakeFile(path);
    return made ? Reply{.body = *made, .type = TypeOf(file)} : StatusReply(404, "no file " + path);
  }
  std::string bytes(std::filesystem::file_size(file), '\0');
  std::ifstream stream(file, std::ios::binary);
  stream.read(bytes.data(), std::ssize(bytes));
  bytes.resize(static_cast<std::size_t>(stream.gcount()));  // the file may have shrunk meanwhile
  return {.body = std::move(bytes), .type = TypeOf(file)};
}

}  // namespace localserver
