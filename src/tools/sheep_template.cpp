// Prints the layout text of a drawn tile board: sheep_template [FILE]. See sheep_template/README.md.
#include <fcntl.h>
#include <unistd.h>

#include <iostream>

#include "tools/sheep_template/ParsingPicture.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

// Reads an image file with standard error shut, since the image libraries write their own complaints there.
static std::optional<Bitmap> ReadQuietly(const std::string &path) {
    const int errors = dup(STDERR_FILENO);
    const int nowhere = open("/dev/null", O_WRONLY);
    dup2(nowhere, STDERR_FILENO);
    const std::optional<Bitmap> picture = Bitmap::OfFile(path);
    dup2(errors, STDERR_FILENO);
    close(nowhere);
    close(errors);
    return picture;
}

int main(int count, char **arguments) {
    const std::string name(count > 1 ? arguments[1] : ParsingPicture::ShippedPicture);
    const std::optional<Bitmap> picture = count > 1 ? ReadQuietly(name) : Bitmap::OfPicture(name);
    if (!picture) {
        std::cerr << "cannot read the picture " << name << '\n';
        return 1;
    }
    std::cout << ParsingPicture::OnPictureParsing(*picture) << '\n';
}
