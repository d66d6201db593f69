#include "http/Listener.h"

#include <algorithm>
#include <arpa/inet.h>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <functional>
#include <httplib.h>
#include <mutex>
#include <poll.h>
#include <stdexcept>
#include <sys/socket.h>
#include <thread>
#include <utility>
#include <vector>

#include "common/Text.h"

namespace localserver {

namespace {

constexpr const char* kLoopback = "127.0.0.1";
constexpr std::size_t kMostThreads = 96;
constexpr int kMostSockets = 1024;
// Clients must give up an idle connection before the server does. They count the idle time from reading the last reply,
// which on a busy machine is seconds after it was sent.
constexpr int kKeptSeconds = 20;

// Each kept connection occupies a thread, and a client keeps up to about 20. Most keep fewer, so a thread is started
// only when all others are busy.
class Threads final : public httplib::TaskQueue {
 public:
  // Later versions of the library expect a bool: whether there was room in the queue.
  using Taken = decltype(std::declval<httplib::TaskQueue&>().enqueue(nullptr));
  Taken enqueue(std::function<void()> connection) override {
    const std::lock_guard lock(mutex);
    waiting.push_back(std::move(connection));
    if (waiting.size() > idle && threads.size() < kMostThreads) {
      threads.emplace_back([this] { Serve(); });
    } else {
      wakeUp.notify_one();
    }
    return Taken(true);
  }
  void shutdown() override {
    {
      const std::lock_guard lock(mutex);
      isOver = true;
    }
    wakeUp.notify_all();
    threads.clear();  // waits for the threads to end
  }

 private:
  void Serve() {
    std::unique_lock lock(mutex);
    for (;;) {
      ++idle;
      wakeUp.wait(lock, [this] { return !waiting.empty() || isOver; });
      --idle;
      if (waiting.empty()) return;
      const auto connection = std::move(waiting.front());
      waiting.pop_front();
      lock.unlock();
      connection();
      lock.lock();
    }
  }

  std::mutex mutex;
  std::condition_variable wakeUp;
  std::deque<std::function<void()>> waiting;
  std::size_t idle = 0;
  bool isOver = false;
  std::vector<std::jthread> threads;
};

int PortOf(int socket, decltype(getpeername)* end) {
  sockaddr_in address{};
  socklen_t size = sizeof address;
  const bool isKnown = end(socket, reinterpret_cast<sockaddr*>(&address), &size) == 0 && address.sin_family == AF_INET;
  return isKnown ? ntohs(address.sin_port) : 0;
}

// The library always sends a reply, so to end a connection without one, its socket is shut down directly.
template <typename Test>
void CloseConnections(Test isMeant) {
  for (int socket = 3; socket < kMostSockets; ++socket) {
    const int port = PortOf(socket, getpeername);
    if (port && isMeant(port)) shutdown(socket, SHUT_RDWR);
  }
}

// Without a body, the library would wait until the connection ends.
bool AnnouncesBody(const httplib::Request& request) {
  return request.has_header("Content-Length") || request.has_header("Transfer-Encoding");
}

Request Read(const httplib::Request& from, const httplib::ContentReader* content, bool secure) {
  Request request{.secure = secure, .method = from.method};
  const auto mark = std::min(from.target.find('?'), from.target.size());
  request.path = PercentDecoded(from.target.substr(0, mark), false);
  request.query = from.target.substr(std::min(mark + 1, from.target.size()));
  for (const auto& [name, value] : from.headers) request.headers.emplace(LowerCase(name), value);
  if (content && from.is_multipart_form_data()) {
    bool isFile = false;
    (*content)(
        [&](const auto& part) {  // the part's type has another name in later versions
          isFile = !part.filename.empty();
          request.form.emplace_back(part.name, part.filename);
          return true;
        },
        [&](const char* data, std::size_t size) {
          (isFile ? request.upload : request.form.back().second).append(data, size);
          return true;
        });
  } else if (content) {
    (*content)([&](const char* data, std::size_t size) { return request.body.append(data, size), true; });
    request.form = ParseForm(request.body);
  }
  return request;
}

void Write(Reply reply, int remotePort, httplib::Response& to) {
  std::this_thread::sleep_for(std::chrono::milliseconds(reply.delayMilliseconds));
  if (reply.release.valid()) reply.release.wait();
  if (reply.delivery == Delivery::Dropped) return CloseConnections([&](int port) { return port == remotePort; });
  if (reply.endsOtherConnections) CloseConnections([&](int port) { return port != remotePort; });
  to.status = reply.status;
  for (const auto& [name, value] : reply.headers) to.headers.emplace(name, value);
  to.set_header("Content-MD5", Md5Text(reply.body));
  if (reply.delivery == Delivery::Damaged && !reply.body.empty()) reply.body[reply.body.size() / 2] ^= 1;
  if (reply.delivery == Delivery::Short) {
    to.set_content_provider(
        reply.body.size() + 1, reply.type,
        [half = reply.body.substr(0, reply.body.size() / 2)](std::size_t offset, std::size_t, httplib::DataSink& sink) {
          // An empty write would succeed and be repeated for ever.
          return offset == 0 && !half.empty() && sink.write(half.data(), half.size());
        });
  } else {
    to.set_content(reply.body, reply.type);
  }
}

// After a reply the library polls for the next request a hundred times a second. Here the thread sleeps until a request
// arrives.
void AwaitNextRequest(const httplib::Request& request, const httplib::Response& response, int ownPort) {
  const bool isWhole = !response.body.empty();  // otherwise the library may close the connection
  if (!isWhole || response.get_header_value("Connection") == "close" || request.version == "HTTP/1.0") return;
  static thread_local int socket = 0;  // of the connection that this thread served last
  const auto isMeant = [&] {
    return PortOf(socket, getpeername) == request.remote_port && PortOf(socket, getsockname) == ownPort;
  };
  if (!isMeant()) {
    for (socket = 0; !isMeant(); ++socket) {
      if (socket == kMostSockets) return;
    }
  }
  pollfd connection{.fd = socket, .events = POLLIN, .revents = 0};
  poll(&connection, 1, kKeptSeconds * 1000);
}

}  // namespace

struct Listener::Impl {
  std::unique_ptr<httplib::Server> server;
  std::thread thread;
  int listening = -1;
  int port = 0;

  Impl(std::unique_ptr<httplib::Server> made, const Handler& handler, bool secure) : server(std::move(made)) {
    if (!server->is_valid()) throw std::runtime_error("the server cannot use its certificate");
    server->new_task_queue = [] { return new Threads; };
    server->set_tcp_nodelay(true);
    server->set_keep_alive_max_count(1000000);
    server->set_keep_alive_timeout(kKeptSeconds);
    server->set_read_timeout(20);  // clients continue a handshake only between frames
    const auto answer = [this, handler, secure](const httplib::Request& request, httplib::Response& response,
                                                const httplib::ContentReader* body) {
      Write(handler(Read(request, body, secure)), request.remote_port, response);
      // Called when the response is destroyed, after it has been sent. The library's logger may be called earlier.
      response.content_provider_resource_releaser_ = [&, port = port](bool) {
        AwaitNextRequest(request, response, port);
      };
    };
    server->Get(".*", [answer](const httplib::Request& request, httplib::Response& response) {
      answer(request, response, nullptr);
    });
    server->Post(".*", [answer](const httplib::Request& request, httplib::Response& response,
                                const httplib::ContentReader& content) {
      answer(request, response, AnnouncesBody(request) ? &content : nullptr);
    });
    server->set_socket_options([this](int socket) { listening = socket; });
    port = server->bind_to_any_port(kLoopback);
    if (port <= 0) throw std::runtime_error("no free port on the loopback");
    // The library lets five connections wait. If a client opens more at once, the next one is retried only after a
    // second.
    listen(listening, SOMAXCONN);
    thread = std::thread([this] { server->listen_after_bind(); });
  }
};

Listener::Listener(Handler handler)
    : impl(std::make_unique<Impl>(std::make_unique<httplib::Server>(), handler, false)) {}

Listener::Listener(Handler handler, const Certificates& certificates)
    : impl(std::make_unique<Impl>(
          std::make_unique<httplib::SSLServer>(certificates.server.get(), certificates.serverKey.get()), handler,
          true)) {}

// The library's stop() does nothing if the thread hasn't reached its loop yet. Shutting down the socket ends the loop
// in either case.
Listener::~Listener() {
  shutdown(impl->listening, SHUT_RDWR);
  impl->thread.join();
}

int Listener::Port() const { return impl->port; }

}  // namespace localserver
