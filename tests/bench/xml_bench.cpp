#include <benchmark/benchmark.h>
#include <chrono>
#include <pugixml.hpp>

#include "engine/data/XmlFields.h"

namespace {
struct Club {
  std::string id, name;
  std::int32_t level = 0;
  float distance = 0;
  bool isRental = false;
  void Fields(XmlFields& f) {
    f.Attribute("id", id);
    f.Attribute("name", name);
    f.Attribute("level", level);
    f.Attribute("distance", distance);
    f.Attribute("rental", isRental);
  }
};
struct Set {
  std::string brand;
  std::vector<Club> clubs;
  void Fields(XmlFields& f) {
    f.Element("brand", brand);
    f.List("clubs", "club", clubs);
  }
};
struct Equipment {
  std::vector<Set> sets;
  void Fields(XmlFields& f) { f.List(nullptr, "set", sets); }
};

// 40,000 elements in about 1.5 MB, laid out as the media server's definition files are.
std::string DefinitionFile() {
  std::string xml = "<equipment>\n";
  for (int set = 0, club = 0; set < 2857; ++set) {
    xml += "\t<set>\n\t\t<brand>Zuzu</brand><clubs>\n";
    for (int i = 0; i < 11; ++i, ++club) {
      xml += "<club id=\"c" + std::to_string(club) + "\" level=\"" + std::to_string(club % 40) +
             "\" distance=\"21.5\"/>\n";
    }
    xml += "</clubs></set>\n";
  }
  return xml + "</equipment>";
}

// The fastest of the turns so far: what other programs take of the machine does not count.
template <class F>
void Time(double& seconds, F&& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
  seconds = seconds > 0 ? std::min(seconds, taken.count()) : taken.count();
}
}  // namespace

static void XmlTextAgainstBareParse(benchmark::State& state) {
  const std::string xml = DefinitionFile();
  double bare = 0, records = 0;
  for (auto _ : state) {
    Time(bare, [&] {
      std::string copy = xml;
      pugi::xml_document document;
      benchmark::DoNotOptimize(document.load_buffer_inplace(copy.data(), copy.size()));
    });
    Time(records, [&] { benchmark::DoNotOptimize(ParseXml<Equipment>(xml)); });
  }
  state.counters["bareMs"] = bare * 1000;
  state.counters["times"] = records / bare;
}
BENCHMARK(XmlTextAgainstBareParse);
