# commas.pl FILE …: prints every comma operator with its file and line, and fails if there is any.
#
# It reads formatted code, in which the brackets of calls and templates follow their name without a blank. Each pair
# of brackets is folded when it closes, so the commas that are left in a statement stand at its top.
use strict;
use warnings;

my %closer = ('(' => ')', '[' => ']', '{' => '}', '<' => '>');
my $found = 0;

# The code without comments, literals and preprocessor lines. Line breaks stay.
sub bare {
    my ($code) = @_;
    my $literal = qr{R"(\w*)\(.*?\)\g{-1}" | "(?:\\.|[^"\\])*" | (?<![0-9a-fA-F])'(?:\\.|[^'\\])+'}sx;
    $code =~ s{($literal) | (//[^\n]* | /\*.*?\*/ | ^\#(?:\\\n|[^\n])*)}
              {($1 ? '0' : '') . "\n" x (($1 // $+) =~ tr/\n//)}gmsex;
    $code =~ s/\boperator ?(?:\(\)|[^\w\s(]+)/Operator/g;
    return $code;
}

# Whether a folded statement is expressions joined by commas. A declaration has a blank in its first part.
sub joins_expressions {
    my ($statement) = @_;
    $statement =~ s/^(?:\s+|(?:if|for|while)(?: constexpr)? \(\)|(?:else|do|default:)\s|case [^;]*?[^:]:\s)*//;
    return $statement =~ /^(?:return|co_return|co_await|throw)\s.*,/s || $statement =~ /^[^\s,]+(?: [-+*\/%|&^]?=\s.*)?,/s;
}

# Whether what stood in round brackets, after the code before them, has a comma operator at its top.
sub groups_expressions {
    my ($before, $inside) = @_;
    return $inside =~ /,/ && $inside !~ /\.\.\./ && $before =~ /(?:[\s!]|^)$/;
}

# Prints the comma operators of one file.
sub judge {
    my ($file) = @_;
    my $code = bare(do { local (@ARGV, $/) = $file; <> });
    my ($line, $text, @open) = (1, '');
    my $complain = sub { print "$file:$line: a comma operator; write a statement for each part\n"; $found = 1 };
    while ($code =~ /(->|\}\n|[][(){}<>;]|[^][(){}<>;-]+|-)/g) {
        my $token = $1;
        my $first = substr($token, 0, 1);
        if ($token =~ /^[[({]/ || ($token eq '<' && $text =~ /(?:[\w\]]|\btemplate )$/)) {
            push @open, [$token, $text];
            $text = '';
        } elsif (@open && $first eq $closer{$open[-1][0]}) {
            my ($opener, $before) = @{pop @open};
            $complain->() if $opener eq '(' && groups_expressions($before, $text);
            # A block that ends its line ends its statement too.
            $text = $token eq "}\n" ? '' : $before . $opener . $first;
        } elsif ($token eq ';') {
            $complain->() if joins_expressions($text);
            $text = '';
        } else {
            $text .= $token;
        }
        $line += $token =~ tr/\n//;
    }
}

judge($_) for @ARGV;
exit $found;
