"""Trains the network that understands what people say, on the lessons that `tools/learn.mjs` writes.

It goes on from `learnt.bin`, and puts the result there. Half an hour on eight processors is enough.
Usage: learn.py LESSONS MINUTES
"""

import json
import random
import sys
import time

import numpy as np
import torch
import torch.nn.functional as F

FILE = 'service/chats/listening/meaning/learnt.bin'
HEADS = 4
SEPARATOR = 3
"""Stands between a message and the one before it."""
SHORT = 128
"""Meanings are compared in so many numbers."""
HEAT = 20
PACE = 2e-4
QUICK = {'kinds', 'looks', 'shows', 'nothing'}
QUICK_PACE = 3e-3
DROP = 0.1


def read(path):
    """Each list is stored as a unit for each column, and its rows in bytes."""
    file = open(path, 'rb').read()
    at = file.index(b'\n') + 1
    head = json.loads(file[:at])
    lists = {}
    for name, (rows, columns) in head['shapes'].items():
        units = np.frombuffer(file, '<f4', columns, at)
        steps = np.frombuffer(file, 'i1', rows * columns, at + 4 * columns).reshape(rows, columns)
        at += 4 * columns + rows * columns
        lists[name] = torch.tensor(steps * units)
    return head, lists


def write(path, head, lists):
    head = {**head, 'shapes': {name: list(values.shape) for name, values in lists.items()}}
    parts = [json.dumps(head, ensure_ascii=False, separators=(',', ':')).encode(), b'\n']
    for values in lists.values():
        values = values.detach().numpy()
        units = np.maximum(np.abs(values).max(0) / 127, 1e-12).astype('<f4')
        parts += [units.tobytes(), np.round(values / units).astype('i1').tobytes()]
    open(path, 'wb').write(b''.join(parts))


def padded(texts):
    rows = torch.zeros(len(texts), max(1, *map(len, texts)), dtype=torch.long)
    for row, ids in zip(rows, texts):
        row[: len(ids)] = torch.tensor(ids if any(ids) else [SEPARATOR])
    return rows


def of_text(ids):
    """The pieces of the text itself, without those of the message before it."""
    ends = ids == SEPARATOR
    return (ids > 0) & ~ends & ((ends.cumsum(1) > 0) | ~ends.any(1)[:, None])


def spread(rows, known):
    """Puts the pieces of all texts, which stand one after the other, into a row for each text."""
    result = torch.zeros(*known.shape, rows.shape[-1])
    result[known] = rows
    return result


def mean(rows, known):
    texts = known.nonzero()[:, 0]
    return torch.zeros(len(known), rows.shape[-1]).index_add(0, texts, rows) / known.sum(1)[:, None]


class Product(torch.autograd.Function):
    """Multiplies numbers of 16 bits, four times as fast as those of 32."""

    @staticmethod
    def forward(context, rows, weights):
        rows, weights = rows.bfloat16(), weights.bfloat16()
        context.save_for_backward(rows, weights)
        return (rows @ weights).float()

    @staticmethod
    def backward(context, change):
        rows, weights = context.saved_tensors
        change = change.bfloat16()
        return (change @ weights.T).float(), (rows.T @ change).float()


class Network(torch.nn.Module):
    """The same as `Network.ts`."""

    def __init__(self, lists):
        super().__init__()
        self.lists = torch.nn.ParameterDict({name: torch.nn.Parameter(values) for name, values in lists.items()})
        self.lists['pace'].requires_grad = False

    def dense(self, rows, name, layer=''):
        weights = self.lists[f'{name}{layer}']
        return Product.apply(rows, weights) + self.lists[f'{name}Bias{layer}'][0]

    def balanced(self, rows, name, layer):
        scale, bias = self.lists[f'{name}Scale{layer}'][0], self.lists[f'{name}Bias{layer}'][0]
        return F.layer_norm(rows, scale.shape, scale, bias, 1e-6)

    def drop(self, rows, texts):
        """Makes some columns of each text zero, so that nothing is learnt by heart."""
        if not self.training:
            return rows
        kept = (torch.rand(texts[-1] + 1, rows.shape[-1]) > DROP) / (1 - DROP)
        return rows * kept[texts]

    def pieces(self, ids):
        """What each piece means among the others, for all texts one after the other, and which places they have."""
        known = ids > 0
        texts, places = known.nonzero().T
        count, length = ids.shape
        paces = places[:, None] * self.lists['pace'][0]
        rows = self.drop(2 * self.lists['words'][ids[known]] + torch.cat([paces.sin(), paces.cos()], 1), texts)
        for layer in (0, 1):
            split = spread(self.dense(self.balanced(rows, 'before', layer), 'split', layer), known)
            parts = [part.view(count, length, HEADS, -1).transpose(1, 2) for part in split.chunk(3, -1)]
            seen = F.scaled_dot_product_attention(*parts, attn_mask=known[:, None, None, :]).transpose(1, 2).flatten(2)
            seen = self.drop(self.dense(seen[known], 'join', layer), texts)
            rows = seen + (rows if layer else self.dense(rows, 'widen'))
            thought = self.dense(self.balanced(rows, 'between', layer), 'wide', layer).relu()
            rows = rows + self.drop(self.dense(thought, 'narrow', layer), texts)
        return rows, known

    def read(self, texts):
        """The average of the pieces of each text."""
        return mean(*self.pieces(padded(texts)))

    def turned(self, means, name):
        return F.normalize(self.dense(means, name).tanh(), dim=-1)

    def kinds(self, means):
        return self.dense(self.drop(self.dense(means, 'finish').tanh(), torch.arange(len(means))), 'kinds')

    def remember(self, asked, told):
        """
        How well each message answers each question, how likely it is that none does, and which pieces of a message answer.
        """
        asked, told = padded(asked), padded(told)
        rows, known = self.pieces(asked)
        means = mean(rows, known)
        looks = spread(self.dense(rows, 'looks'), known) * of_text(asked)[:, :, None]
        wanted = self.dense(means, 'point') / rows.shape[-1] ** 0.5
        near = self.turned(means, 'seek')
        nothing = self.dense(means, 'nothing')[:, :1]

        rows, known = self.pieces(told)
        others = ~of_text(told)
        pieces = spread(rows @ wanted.T, known).permute(2, 0, 1).masked_fill(others, -1e9)
        shows = spread(F.normalize(self.dense(rows, 'shows'), dim=-1), known)
        alike = torch.einsum('qld,mpd->qlmp', looks, shows).masked_fill(others, -1e9)
        fit = HEAT * near @ self.turned(mean(rows, known), 'finish').T
        return fit + alike.amax(3).sum(1) + pieces.logsumexp(2), nothing, pieces


def with_kinds(head, lists, names):
    """Kinds may have come or gone since the last time. The product in `product.ts` needs a multiple of 16."""
    old = {name: i for i, name in enumerate(head['names']['kinds'])}
    width = -(-len(names) // 16) * 16
    for name in ('kinds', 'kindsBias'):
        columns = torch.zeros(lists[name].shape[0], width)
        for i, kind in enumerate(names):
            if kind in old:
                columns[:, i] = lists[name][:, old[kind]]
        lists[name] = columns
    head['names']['kinds'] = names


def sample(items, count):
    return random.sample(items, min(count, len(items)))


class Lessons:
    def __init__(self, lessons):
        self.kinds = ['special', 'greeted', 'recall', 'else']
        questions = [question for talk in lessons['told'] for question in talk['questions']]
        recalls = [{'ids': question['ids'], 'kinds': ['recall']} for question in questions[::4] if 'of' in question]
        heard = lessons['heard'] + lessons['phrases'] + recalls
        self.kinds += sorted({kind for line in lessons['phrases'] for kind in line['kinds']} - set(self.kinds))
        numbers = {kind: i for i, kind in enumerate(self.kinds)}
        lines = [(line['ids'], [numbers.get(kind, numbers['else']) for kind in line['kinds']]) for line in heard]
        random.shuffle(lines)
        self.tests, self.lines = lines[:1000], lines[1000:]
        self.told = [talk for talk in lessons['told'] if len(talk['told']) > 2 and talk['questions']]
        self.unseen = lessons['unseen']
        self.alike = [[entry for entry in entries if len(entry) > 1] for entries in lessons['alike']]
        self.at = 0

    def next_lines(self, count):
        if self.at + count > len(self.lines):
            random.shuffle(self.lines)
            self.at = 0
        self.at += count
        return self.lines[self.at - count : self.at]


def loss_of_kinds(network, lines):
    means = network.read([ids for ids, _ in lines])
    wanted = torch.full((len(lines), network.lists['kindsBias'].shape[1]), 0.0001)
    for row, (_, kinds) in zip(wanted, lines):
        for kind in kinds:
            row[kind] += 0.95 / len(kinds)
    return -(wanted * F.log_softmax(network.kinds(means), -1)).sum(1).mean()


def remembered(network, talks, most):
    """How well each message of some talks answers each question, next to no answer, with those that can and those that do."""
    told, questions, allowed = [], [], []
    for talk in talks:
        asked = [question for question in talk['questions'] if 'of' in question]
        others = [question for question in talk['questions'] if 'of' not in question]
        for question in sample(asked, most) + sample(others, most):
            right = len(told) + question['of'] if 'of' in question else -1
            questions.append((question, right))
            allowed.append((len(told), len(told) + question['after']))
        told += talk['told']
    fit, nothing, pieces = network.remember([question['ids'] for question, _ in questions], told)
    start, end = torch.tensor(allowed).T[:, :, None]
    places = torch.arange(len(told))[None, :]
    own = (places >= start) & (places < end)
    return questions, torch.cat([nothing, fit.masked_fill(~own, -1e9)], 1), fit, pieces


def loss_of_memory(network, talks):
    """A question is nearest to what answers it, among the messages before it, and what asks for nothing to nothing."""
    questions, fit, among_all, pieces = remembered(network, talks, 10)
    rights = torch.tensor([right for _, right in questions])
    asks = rights >= 0
    loss = F.cross_entropy(fit, rights + 1) + 0.3 * F.cross_entropy(among_all[asks], rights[asks])
    likely = F.log_softmax(pieces[asks, rights[asks]], -1)
    wanted = torch.zeros_like(likely)
    for row, question in zip(wanted, [question for question, right in questions if right >= 0]):
        row[question['places']] = 1 / max(1, len(question['places']))
    return loss - 0.5 * (wanted * likely).sum(1).mean()


def loss_of_likeness(network, characters):
    """Two ways to ask for the same are nearer to each other than to anything else that this character can be asked."""
    pairs = [[random.choice(way) for way in random.sample(entry, 2)] for some in characters for entry in sample(some, 14)]
    means = network.turned(network.read([ids for pair in pairs for ids in pair]), 'like')
    near = HEAT * means[::2] @ means[1::2].T
    right = torch.arange(len(pairs))
    return (F.cross_entropy(near, right) + F.cross_entropy(near.T, right)) / 2


@torch.no_grad()
def examine(network, lessons):
    """How often the kind is right, what asks back is known as that, the right thing is remembered, and its answer found."""
    network.eval()
    best = network.kinds(network.read([ids for ids, _ in lessons.tests])).argmax(1).tolist()
    kinds = sum(kind in wanted for kind, (_, wanted) in zip(best, lessons.tests)) / len(best)
    counts = dict.fromkeys(['asked', 'heard', 'remembered', 'found', 'others', 'mistaken'], 0)
    for talk in lessons.unseen:
        questions, fit, _, pieces = remembered(network, [talk], 99)
        for (question, right), best, pieces in zip(questions, fit.argmax(1).tolist(), pieces):
            if right < 0:
                counts['others'] += 1
                counts['mistaken'] += best > 0
            else:
                counts['asked'] += 1
                counts['heard'] += best > 0
                counts['remembered'] += best == right + 1
                counts['found'] += best == right + 1 and pieces[right].argmax().item() in question['places']
    network.train()
    return f'kinds {kinds:.0%}; {counts}'


@torch.no_grad()
def shorten(network, lessons):
    """Finds the few directions in which meanings differ most."""
    network.eval()
    alike = [way[0] for entries in lessons.alike for entry in entries for way in entry[:2]]
    like = network.turned(network.read(sample(alike, 5000)), 'like')
    network.lists['likeShort'] = torch.nn.Parameter(torch.linalg.svd(like.T @ like)[0][:, :SHORT])
    network.lists['likeShortBias'] = torch.nn.Parameter(torch.zeros(1, SHORT))


def learn(lessons, minutes):
    head, lists = read(FILE)
    with_kinds(head, lists, lessons.kinds)
    network = Network(lists)
    named = network.lists.items()
    quick = [values for name, values in named if name.removesuffix('Bias') in QUICK]
    others = [values for name, values in named if name.removesuffix('Bias') not in {*QUICK, 'pace', 'likeShort'}]
    steps = torch.optim.AdamW([{'params': others}, {'params': quick}], weight_decay=0.01)
    start = told = time.time()
    count = 0
    while (passed := (time.time() - start) / 60 / minutes) < 1:
        count += 1
        for group, pace in zip(steps.param_groups, (PACE, QUICK_PACE)):
            group['lr'] = pace * min(1, count / 60) * max(0.02, 1 - passed)
        talks = sample(lessons.told, 4)
        loss = (
            loss_of_kinds(network, lessons.next_lines(224))
            + loss_of_memory(network, talks)
            + 0.5 * loss_of_likeness(network, sample(lessons.alike, 4))
        )
        steps.zero_grad()
        loss.backward()
        torch.nn.utils.clip_grad_norm_(network.parameters(), 1)
        steps.step()
        if time.time() - told > 300:
            told = time.time()
            print(f'{passed:.0%}, {count} steps: {examine(network, lessons)}', flush=True)
            save(head, network, lessons)
    save(head, network, lessons)
    print(examine(network, lessons))


def save(head, network, lessons):
    shorten(network, lessons)
    write(FILE, head, dict(network.lists))
    network.train()


if __name__ == '__main__':
    learn(Lessons(json.load(open(sys.argv[1]))), float(sys.argv[2]))
